/*
 * Draws the accessories that belong to one door leaf, in positions worked out from its glass box.
 * The main function filters every list by leaf index and hands the entries to one of three drawing
 * helpers. Each helper draws its shape unrotated around a centre and lets the surrounding group
 * turn it. Later lists lie on top of earlier ones, so framed lights cover handles and plates where
 * they overlap.
 */
import { G, Line, Rect } from 'react-native-svg';
import { boxAround, insetBox, lineAlong, moveBox } from '@/lib/diagrams/boxes';
import { accessoryThickness, placeAccessoryBar, placeInternalFrame } from '@/lib/diagrams/door-accessory-boxes';
import { plainFinishColour } from '@/lib/diagrams/finish-appearance';
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { getProductVisualGlassAppearance } from '@/lib/diagrams/glass-appearance';
import { doorAccessoryColor } from '@/lib/engine/door-accessories';
import type { DoorAccessoryPlacement, DoorHandle, DoorInternalFrame } from '@/lib/engine/types';
import { clamp } from '@/lib/records/clamp';
import type { RenderContext } from './render-context';

/** What the user placed on a door leaf: sill plates, umbrella adapters, handles and framed lights. */
export function renderDoorAccessories(context: RenderContext, leaf: ProductVisualGeometryLeaf) {
  const { doorAccessories, leafSize } = context;
  if (!doorAccessories) return null;
  // Plates and adapters have a switch of their own besides their placements, while handles and
  // frames are drawn whenever they are listed. A design without internal frames counts as having
  // none.
  const { solera, adaptador, handles, internalFrames = [] } = doorAccessories;
  const pane = leaf.glassBox;
  const onLeaf = (accessory: { leafIndex: number }) => accessory.leafIndex === leaf.index;
  return (
    <G data-door-design-accessories={leaf.index}>
      {solera.enabled &&
        solera.placements.filter(onLeaf).map((place) => renderPlacement('solera', place, solera.finishId, pane))}
      {adaptador.enabled &&
        adaptador.placements
          .filter(onLeaf)
          .map((place) => renderPlacement('adaptador', place, adaptador.finishId, pane))}
      {handles.filter(onLeaf).map((handle) => renderBarHandle(handle, pane))}
      {internalFrames.filter(onLeaf).map((frame, place) => renderInternalFrame(frame, place, pane, leafSize))}
    </G>
  );
}

/**
 * The corner is a function because one kind has a fixed radius and the other follows the bar: at a
 * thickness of 4 they give 0.6 and 1.2. The raised kind also gets a shadow.
 */
const PLACEMENT_LOOKS = {
  solera: { corner: () => 0.6, outline: 0.45, light: 0.32, raised: false },
  adaptador: { corner: (thickness: number) => 0.3 * thickness, outline: 0.8, light: 0.58, raised: true },
};

/**
 * The bar is built lying flat around (x, y) and then turned about that same point. The shadow sits
 * inside the turned group, so its offset turns too: at 90 degrees it falls down and to the left
 * instead of down and to the right.
 */
function renderPlacement(
  kind: keyof typeof PLACEMENT_LOOKS,
  placement: DoorAccessoryPlacement,
  finishId: string,
  pane: ProductVisualBox,
) {
  const { corner, outline, light, raised } = PLACEMENT_LOOKS[kind];
  const thickness = accessoryThickness(pane);
  const { x, y, length, degrees } = placeAccessoryBar(placement, pane);
  const bar = boxAround(x, y, length, thickness);
  return (
    <G
      key={`${kind}-${placement.id}`}
      transform={`rotate(${degrees} ${x} ${y})`}
      data-door-accessory={kind}
      data-door-accessory-id={placement.id}
    >
      {raised && <Rect {...moveBox(bar, 1.1, 1.1)} rx={0.28 * thickness} fill="#050607" opacity={0.28} />}
      <Rect
        {...bar}
        rx={corner(thickness)}
        fill={doorAccessoryColor(finishId)}
        stroke="#515860"
        strokeWidth={outline}
      />
      <Line {...lineAlong(bar, false, 0.28, 0)} stroke="#FFFFFF" strokeWidth={0.45} opacity={light} />
    </G>
  );
}

/**
 * The orientation is written after the spread, so it wins over whatever the handle itself carries.
 */
function renderBarHandle(handle: DoorHandle, pane: ProductVisualBox) {
  // Older handles don't say that they stand.
  const { x, y, length, degrees } = placeAccessoryBar({ ...handle, orientation: 'vertical' }, pane);
  // A thickness of 5 gives a grip 3.6 wide, while 3 would give 2.16 and is raised to 2.3.
  const width = clamp(0.72 * accessoryThickness(pane), 2.3, 4.8);
  // The grip lies flat here and the group's rotation stands it up. Its standoffs sit one grip
  // width in from the ends: with x = 100, length 40 and width 3.6 the grip runs from 80 to 120 and
  // the standoffs are at 83.6 and 116.4.
  const grip = { x1: x - length / 2, y1: y, x2: x + length / 2, y2: y };
  return (
    <G
      key={`jaladera-${handle.id}`}
      transform={`rotate(${degrees} ${x} ${y})`}
      stroke={doorAccessoryColor(handle.finishId)}
      strokeLinecap="round"
      data-door-accessory="jaladera_h"
      data-door-accessory-id={handle.id}
    >
      <Line {...grip} stroke="#050607" strokeWidth={width + 1.5} opacity={0.32} />
      <Line {...grip} strokeWidth={width} />
      {[grip.x1 + width, grip.x2 - width].map((standoff, end) => (
        <Line
          key={end}
          x1={standoff}
          y1={y - 0.9 * width}
          x2={standoff}
          y2={y + 0.9 * width}
          strokeWidth={Math.max(1.4, 0.44 * width)}
        />
      ))}
    </G>
  );
}

/**
 * The place counts among the frames of this leaf, since the list is filtered before it is mapped.
 */
function renderInternalFrame(
  frame: DoorInternalFrame,
  place: number,
  pane: ProductVisualBox,
  leafSize: RenderContext['leafSize'],
) {
  // Strokes are centred on the edge of the box, so half the profile lies outside it. The dark
  // stroke is 1.1 wider and shows as a rim of 0.55 on both sides, which is why it must come before
  // the coloured one. With a profile of 4 the coloured stroke reaches 2 inwards, and the extra
  // inner line, centred at 2.4 and 0.88 wide, covers its inner edge.
  const { box, degrees, profileWidth } = placeInternalFrame(frame, pane, leafSize);
  const colour = plainFinishColour(frame.finishId);
  const glass = getProductVisualGlassAppearance(frame.glassType);
  return (
    <G
      key={`marco-${frame.id}`}
      transform={`rotate(${degrees} ${box.x + box.width / 2} ${box.y + box.height / 2})`}
      data-door-internal-frame={frame.id}
      data-internal-frame-profile={frame.profile}
      data-internal-frame-index={place}
    >
      <Rect {...box} fill={glass.fill} fillOpacity={glass.opacity} stroke={glass.stroke} strokeWidth={0.55} />
      <Rect {...box} fill="none" stroke="#020617" strokeWidth={profileWidth + 1.1} opacity={0.18} />
      <Rect {...box} fill="none" stroke={colour} strokeWidth={profileWidth} />
      {frame.profile === 'pilastra_ventana' && (
        <Rect
          {...insetBox(box, 0.6 * profileWidth)}
          fill="none"
          stroke={colour}
          strokeWidth={Math.max(0.8, 0.22 * profileWidth)}
          opacity={0.78}
        />
      )}
    </G>
  );
}
