/*
 * Draws one leaf of a custom-line piece from the shapes the layout made for it. `renderLeaf` picks
 * them by leaf index and sends each through `renderPart`: a pane gets plank joints or a
 * reflection, another rectangle gets profile edges, a muntin gets a shadow, and the rest is drawn
 * plain. The layout's order is the painting order, and the hardware comes last so that it lies
 * over the profiles.
 */
import { G, Line, Path } from 'react-native-svg';
import { lineAlong } from '@/lib/diagrams/boxes';
import type { CustomHardwareSlot, CustomRenderPrimitive, CustomShape } from '@/lib/diagrams/custom-layout-types';
import { isPlanks, leafPlanks } from '@/lib/diagrams/custom-line-look';
import { isLightFinish } from '@/lib/diagrams/finish-appearance';
import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';
import { getDuelaJointOffsets } from '@/lib/engine/fill/panel-fill';
import type { DrawnPiece } from './drawn-piece';
import { renderLeafHardware } from './leaf-hardware';
import { renderProfile } from './profile';
import { renderShape } from './shape';

/** One leaf with all that moves with it; its pull handle is drawn apart, above the leaves in front. */
export function renderLeaf(piece: DrawnPiece, slot: CustomHardwareSlot) {
  // A shape without a leaf gives undefined here and matches no slot; the diagram draws those as
  // standing shapes.
  const shapes = piece.layout.primitives.filter(({ leaf }) => leaf?.index === slot.index);
  return (
    <G data-custom-leaf={slot.index}>
      {shapes.map((shape, place) => renderPart(piece, slot, place, shape))}
      {renderLeafHardware(piece, slot)}
    </G>
  );
}

function renderPart(piece: DrawnPiece, slot: CustomHardwareSlot, key: number, shape: CustomRenderPrimitive) {
  // Has to come before the general test for rectangles, or a pane would be drawn with the edges of
  // a profile.
  if (shape.kind === 'rect' && shape.leaf?.part === 'pane') {
    // The pane keeps its fill and takes the glass's stroke. Joints or reflection follow it in the
    // group, since the pane would cover them otherwise.
    return (
      <G key={key}>
        {renderShape(key, { ...shape, stroke: piece.look.glass.stroke, strokeWidth: 0.8 })}
        {isPlanks(piece.look.glass) ? renderPlankJoints(piece, shape) : renderReflection(piece, slot)}
      </G>
    );
  }
  if (shape.kind === 'rect') return renderProfile(piece.look, key, shape);
  if (shape.kind === 'line' && shape.leaf?.part === 'muntin') return renderMuntin(piece, key, shape);
  return renderShape(key, shape);
}

function renderPlankJoints({ model, look: { glass } }: DrawnPiece, pane: ProductVisualBox) {
  const { run, measure } = leafPlanks(model, glass);
  // Offsets are in the measure taken from the model, so they are turned into fractions before they
  // meet the drawn pane: an offset of 10 in a measure of 40 lies at 0.25, whatever size the pane
  // has on screen.
  return getDuelaJointOffsets(measure).map((offset) => (
    <Line
      key={offset}
      {...lineAlong(pane, run === 'vertical', offset / measure, 0)}
      stroke={glass.stroke}
      strokeWidth={0.8}
      data-duela-joint="true"
    />
  ));
}

/** In fractions of the leaf. */
const REFLECTION = 'M0.12 0.08 C0.26 0.22 0.28 0.68 0.17 0.92 L0.08 0.92 C0.16 0.58 0.14 0.22 0.12 0.08 Z';

function renderReflection({ look: { glass } }: DrawnPiece, { x, y, width, height }: CustomHardwareSlot) {
  const frosted = glass.texture === 'frosted';
  // A quarter of the way across the leaf: for `x` 100 and `width` 80 the streak stands at 120.
  const streak = x + 0.25 * width;
  // The transform scales first and then moves, as SVG applies it from right to left. For a leaf at
  // 100, 0 that is 80 wide and 200 high, the path's start at 0.12, 0.08 lands at 109.6, 16.
  // Swapping the two would scale the position as well.
  return (
    <>
      <Path
        d={REFLECTION}
        transform={`translate(${x} ${y}) scale(${width} ${height})`}
        fill="#FFFFFF"
        opacity={glass.texture === 'reflective' ? 0.32 : frosted ? 0.07 : 0.18}
      />
      <Line
        x1={streak}
        y1={y + 0.2 * height}
        x2={streak}
        y2={y + 0.78 * height}
        stroke="#FFFFFF"
        strokeWidth={1}
        strokeLinecap="round"
        opacity={frosted ? 0.06 : 0.2}
      />
    </>
  );
}

/** A bar with its shadow, lit from the top left. */
function renderMuntin(
  { look: { finish } }: DrawnPiece,
  key: number,
  { x1, y1, x2, y2, stroke, strokeWidth }: Extract<CustomShape, { kind: 'line' }>,
) {
  // Shifts both ends alike, so the copy stays parallel to the bar. Positive values go right and
  // down: the shadow falls to the lower right, the highlight with -0.45 to the upper left.
  const moved = (right: number, down: number) => ({ x1: x1 + right, y1: y1 + down, x2: x2 + right, y2: y2 + down });
  const soft = isLightFinish(finish.id);
  // The order matters: the shadow is 1.1 wider than the bar and shows around it from below, while
  // the thin highlight has to come after the bar or it would be hidden.
  return (
    <G key={key} data-custom-muntin="true">
      <Line {...moved(0.8, 0.9)} stroke="#020617" strokeWidth={strokeWidth + 1.1} opacity={0.2} />
      <Line {...moved(0, 0)} stroke={stroke} strokeWidth={strokeWidth} />
      {finish.material !== 'matte' && (
        <Line {...moved(-0.45, -0.45)} stroke={finish.highlight} strokeWidth={0.65} opacity={soft ? 0.14 : 0.3} />
      )}
    </G>
  );
}
