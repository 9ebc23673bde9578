/*
 * Draws the movable elements of the door over its picture: bars and handles as solid strips,
 * internal frames as a bordered pane of glass. Both overlays get their bounds in stage units and
 * share `placed` for position and rotation. They take no touches themselves and only show whether
 * they are selected.
 */
import { View, type ViewStyle } from 'react-native';
import { plainFinishColour } from '@/lib/diagrams/finish-appearance';
import { getProductVisualGlassAppearance } from '@/lib/diagrams/glass-appearance';
import { doorAccessoryColor } from '@/lib/engine/door-accessories';
import type { DoorInternalFrame, InternalFrameProfile } from '@/lib/engine/types';
import type { DoorAccessoryKind, DoorItemBounds } from '@/lib/quote-design/door-design-stage';

/**
 * Has to stay a six-digit hex colour: the glow of a selected frame appends "80" to it for about
 * half opacity.
 */
const SELECTED = '#F59E0B';

/**
 * Turns a centre into the corner that the style needs: a centre at 100, 50 with a size of 40 by 10
 * gives left 80 and top 45. The rotation goes around the middle of the view, so the centre stays
 * put at any angle.
 */
const placed = ({ centerX, centerY, width, height, rotationDeg }: DoorItemBounds): ViewStyle => ({
  position: 'absolute',
  left: centerX - width / 2,
  top: centerY - height / 2,
  width,
  height,
  transform: [{ rotate: `${rotationDeg}deg` }],
});

interface AccessoryOverlayProps {
  kind: DoorAccessoryKind;
  finishId: string;
  bounds: DoorItemBounds;
  selected: boolean;
}

/** A sill plate, an umbrella adapter or a pull handle. */
export function AccessoryOverlay({ kind, finishId, bounds, selected }: AccessoryOverlayProps) {
  // Fills the bar and also colours the end caps of a handle.
  const color = doorAccessoryColor(finishId);
  const isAdapter = kind === 'adaptador';
  // Selection wins over the rest. Otherwise an adapter gets a fixed dark edge, and the other kinds
  // a border in their own colour, which doesn't stand out.
  const borderColor = selected ? SELECTED : isAdapter ? '#4B5563' : color;
  return (
    <View
      testID={`door-${kind}`}
      className="rounded-[5px] border-2"
      style={{
        ...placed(bounds),
        backgroundColor: color,
        borderColor,
        boxShadow: `0px 1px 3px rgba(0, 0, 0, ${isAdapter ? 0.32 : 0.14})`,
      }}
    >
      {kind === 'handle' ? (
        <>
          <EndCap color={color} end="left" />
          <EndCap color={color} end="right" />
        </>
      ) : null}
    </View>
  );
}

/** Where a pull handle is fixed: it stands out across the bar. Counted from inside the bar's border. */
const EndCap = ({ color, end }: { color: string; end: 'left' | 'right' }) => (
  <View className="absolute -top-[5px] h-[14px] w-[3px]" style={{ backgroundColor: color, [end]: 2 }} />
);

/**
 * Border widths of the frame. The border lies within the bounds, so a frame 60 wide with a profile
 * of 7 leaves 46 for the glass.
 */
const PROFILE_WIDTHS: Readonly<Record<InternalFrameProfile, number>> = {
  pilastra_ventana: 7,
  intermedio: 5,
  barrotillo: 4,
};

interface InternalFrameOverlayProps {
  frame: DoorInternalFrame;
  bounds: DoorItemBounds;
  selected: boolean;
}

/** A framed light with its glass. */
export function InternalFrameOverlay({ frame, bounds, selected }: InternalFrameOverlayProps) {
  // The opacity counts for the whole view, profile included. Unselected it never falls below 0.72:
  // glass of 0.4 is drawn at 0.72, glass of 0.9 at 0.9. A selected frame is fully opaque.
  const glass = getProductVisualGlassAppearance(frame.glassType);
  return (
    <View
      testID="door-frame"
      className="rounded-[2px]"
      style={{
        ...placed(bounds),
        borderWidth: PROFILE_WIDTHS[frame.profile],
        borderColor: plainFinishColour(frame.finishId),
        backgroundColor: glass.fill,
        opacity: selected ? 1 : Math.max(0.72, glass.opacity),
        boxShadow: selected ? `0px 0px 5px ${SELECTED}80` : '0px 1px 3px rgba(0, 0, 0, 0.12)',
      }}
    >
      {selected ? <View className="absolute inset-0 border-2 border-dashed" style={{ borderColor: SELECTED }} /> : null}
    </View>
  );
}
