import { createContext, useContext, useEffect, useRef, useState, useSyncExternalStore, type ReactNode } from 'react';
import { Animated, Easing, View, type GestureResponderEvent } from 'react-native';
import { PressArea } from '@/components/ui/press-area';

const LONGEST_TAP_MS = 350;
/** In screen units. */
const FARTHEST_TAP = 10;
const OPENING_MS = 1200;

/** A drawing that is put up anew, as when a fixed piece was shown in between, starts from where the leaves stand. */
function createMovement() {
  const value = new Animated.Value(0);
  let progress = 0;
  value.addListener((moved) => {
    progress = moved.value;
  });
  return {
    value,
    progress: () => progress,
    listen: (onMove: () => void) => {
      const listener = value.addListener(onMove);
      return () => value.removeListener(listener);
    },
  };
}

const Movement = createContext(createMovement());

interface TapToOpenProps {
  /** Whether any leaf can open; else the drawing is a picture. */
  movable: boolean;
  /** Spoken names: of the button while closed and while open, and of the picture. */
  labels: { open: string; close: string; fixed: string };
  /** A drawing that asks `useOpeningProgress` how far open it is. */
  children: ReactNode;
}

/** Opens the leaves of a drawing at a tap, and closes them at the next one, from wherever they stand. */
export function TapToOpen({ movable, labels, children }: TapToOpenProps) {
  const { open, movement, area } = useTapToOpen();
  const drawing = (
    <Movement.Provider value={movement}>
      <View className="pointer-events-none w-full">{children}</View>
    </Movement.Provider>
  );
  if (!movable) {
    return (
      <View accessible role="img" aria-label={labels.fixed} className="w-full">
        {drawing}
      </View>
    );
  }
  return (
    <PressArea {...area} aria-label={open ? labels.close : labels.open} className="w-full">
      {drawing}
    </PressArea>
  );
}

/**
 * From 0, closed, to 1, open. Whoever asks is drawn again for every frame of the movement: that should be the leaves,
 * and nothing around them.
 */
export function useOpeningProgress(): number {
  const { listen, progress } = useContext(Movement);
  return useSyncExternalStore(listen, progress);
}

/** A finger that rests or wanders is scrolling, not tapping. */
function useTapToOpen() {
  const [open, setOpen] = useState(false);
  const [movement] = useState(createMovement);
  const finger = useRef({ pageX: 0, pageY: 0, wandered: false });

  useEffect(() => () => movement.value.stopAnimation(), [movement]);

  const toggle = () => {
    setOpen(!open);
    // On the script thread: the leaves are moved by the progress, not by a style.
    const easing = Easing.inOut(Easing.cubic);
    Animated.timing(movement.value, {
      toValue: open ? 0 : 1,
      duration: OPENING_MS,
      easing,
      useNativeDriver: false,
    }).start();
  };

  const area = {
    // Browsers tell the start of a press late otherwise, after its first moves.
    delayPressIn: 0,
    delayLongPress: LONGEST_TAP_MS,
    // A press is no press any more once it was a long one, but only where someone listens for long ones.
    onLongPress: () => undefined,
    onPressIn: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      finger.current = { pageX, pageY, wandered: false };
    },
    onPressMove: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      const distance = Math.hypot(pageX - finger.current.pageX, pageY - finger.current.pageY);
      if (distance > FARTHEST_TAP) finger.current.wandered = true;
    },
    onPress: () => {
      if (!finger.current.wandered) toggle();
      finger.current.wandered = false;
    },
  };
  return { open, movement, area };
}
