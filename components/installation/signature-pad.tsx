import { useRef, useState } from 'react';
import { View, type GestureResponderEvent } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { AppText } from '@/components/ui/app-text';
import { PressArea } from '@/components/ui/press-area';
import { useStillPage } from '@/components/ui/still-page';
import { continueStroke, SIGNATURE_INK, startStroke } from '@/lib/inventory/signature';

interface SignaturePadProps {
  /** Hears all strokes each time that one grows, and an empty list when they are wiped. */
  onChange: (strokes: string[]) => void;
  color?: string;
}

/** Where the client signs with a finger. It starts empty each time it is shown. */
export function SignaturePad({ onChange, color = SIGNATURE_INK }: SignaturePadProps) {
  const { strokes, touches, clear } = useStrokes(onChange);
  return (
    // As wide as the stored drawing at most: ink beyond it would be lost, and a swipe beside the pad moves the page.
    <View className="w-full max-w-[600px] gap-1 self-center">
      <View
        {...touches}
        accessible
        role="img"
        aria-label="Firma dentro del recuadro"
        className="overflow-hidden rounded-[14px] border bg-white"
        style={{ height: PAD_HEIGHT, borderColor: '#94A3B8' }}
      >
        {/* Without a view box of its own the ink lies under the finger. Only the pad may be touched: positions count from
            whatever view is. */}
        <View pointerEvents="none" className="absolute inset-0">
          <Svg width="100%" height="100%">
            {strokes.map((stroke, index) => (
              <Path
                key={index}
                d={stroke}
                fill="none"
                stroke={color}
                strokeWidth={3}
                strokeLinecap="round"
                strokeLinejoin="round"
              />
            ))}
          </Svg>
          <View className="absolute bottom-8 left-8 right-8 h-px" style={{ backgroundColor: '#CBD5E1' }} />
        </View>
      </View>
      <View className="flex-row items-center justify-between gap-3">
        <AppText look="caption" tone="muted" className="shrink">
          Firma dentro del recuadro
        </AppText>
        <PressArea onPress={clear} className="min-h-12 justify-center px-3">
          <AppText look="label" tone="error">
            Limpiar
          </AppText>
        </PressArea>
      </View>
    </View>
  );
}

const PAD_HEIGHT = 180;

/** Turns touches into strokes. One finger draws; a hand that rests on the pad beside it doesn't. */
function useStrokes(onChange: (strokes: string[]) => void) {
  const [strokes, setStrokes] = useState<string[]>([]);
  // Several moves may come before the pad is drawn again.
  const newest = useRef(strokes);
  const area = useRef<View>(null);
  const finger = useRef<{ identifier: string | number } | null>(null);
  useStillPage(area, finger);

  const report = (drawn: string[]) => {
    newest.current = drawn;
    setStrokes(drawn);
    onChange(drawn);
  };
  const lift = () => {
    finger.current = null;
  };

  return {
    strokes,
    clear: () => report([]),
    touches: {
      ref: area,
      onStartShouldSetResponder: () => true,
      onMoveShouldSetResponder: () => true,
      onResponderTerminationRequest: () => false,
      /** Answers that the sheet around the pad has to stand still. */
      onResponderGrant: ({ nativeEvent }: GestureResponderEvent) => {
        finger.current = { identifier: nativeEvent.identifier };
        report([...newest.current, startStroke({ x: nativeEvent.locationX, y: nativeEvent.locationY })]);
        return true;
      },
      onResponderMove: ({ nativeEvent }: GestureResponderEvent) => {
        const touch = nativeEvent.touches.find(({ identifier }) => identifier === finger.current?.identifier);
        const stroke = newest.current.at(-1);
        if (!touch || stroke === undefined) return;
        report([...newest.current.slice(0, -1), continueStroke(stroke, { x: touch.locationX, y: touch.locationY })]);
      },
      onResponderRelease: lift,
      onResponderTerminate: lift,
    },
  };
}
