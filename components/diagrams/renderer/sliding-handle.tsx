/*
 * Draws the handle of a sliding leaf as a dark plate with a recess, a latch and a short glint.
 * `handleBox` first places the plate on the leaf's profile, and the other shapes are then set as
 * fractions of that plate, so they move and scale with it.
 */
import { G, Line, Rect } from 'react-native-svg';
import { boxAround } from '@/lib/diagrams/boxes';
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { clamp } from '@/lib/records/clamp';

/** The recessed handle of a sliding leaf, with its red latch. */
export function renderSlidingHandle(
  leaf: Pick<ProductVisualGeometryLeaf, 'index' | 'handleSide'>,
  box: ProductVisualBox,
  profileSize: number,
) {
  // A leaf without a handle side gets no handle, and `handleBox` can rely on a side being given.
  if (!leaf.handleSide) return null;
  const { x, y, width, height } = handleBox(leaf.handleSide, box, profileSize);
  const centre = x + width / 2;
  // Corner radii follow the shorter side, so the plate has nearly round ends whether it stands
  // upright or lies along the bottom.
  const smaller = Math.min(width, height);
  return (
    <G data-sliding-handle={leaf.index} data-handle-side={leaf.handleSide}>
      <Rect
        x={x}
        y={y}
        width={width}
        height={height}
        rx={0.48 * smaller}
        fill="#15191E"
        stroke="#68717C"
        strokeWidth={0.58}
      />
      <Rect
        x={centre - 0.27 * width}
        y={y + 0.2 * height}
        width={0.54 * width}
        height={0.57 * height}
        rx={0.24 * smaller}
        fill="#07090C"
        stroke="#2D333B"
        strokeWidth={0.4}
      />
      <Rect
        x={centre - 0.22 * width}
        y={y + 0.76 * height}
        width={0.44 * width}
        height={Math.max(1.1, 0.075 * height)}
        rx={0.55}
        fill="#B91C1C"
        opacity={0.84}
      />
      <Line
        x1={centre - 0.15 * width}
        y1={y + 0.08 * height}
        x2={centre + 0.15 * width}
        y2={y + 0.08 * height}
        stroke="#AEB6C1"
        strokeWidth={0.48}
        strokeLinecap="round"
        opacity={0.72}
      />
    </G>
  );
}

function handleBox(side: 'left' | 'right' | 'bottom', box: ProductVisualBox, profileSize: number): ProductVisualBox {
  // A bottom handle lies flat, centred across the leaf. For a leaf 100 wide with a profile of 8 it
  // is 25 wide and 4.96 high, and its centre is 4.64 above the lower edge.
  if (side === 'bottom') {
    const width = clamp(0.25 * box.width, 14, 32);
    const height = clamp(0.62 * profileSize, 3.2, 7);
    return boxAround(box.x + 0.5 * box.width, box.y + box.height - 0.58 * profileSize, width, height);
  }
  // The centre lies 0.54 of the profile size in from the leaf's edge, just past the middle of the
  // bar: 4.32 for a profile of 8. The limits keep the handle legible on small leaves and modest on
  // tall ones, so a leaf 200 high gets 29 rather than 36.
  const centre = side === 'right' ? box.x + box.width - 0.54 * profileSize : box.x + 0.54 * profileSize;
  const width = clamp(0.58 * profileSize, 3.2, 7.2);
  return boxAround(centre, box.y + 0.48 * box.height, width, clamp(0.18 * box.height, 13, 29));
}

/** Whether a leaf's handle is drawn above all leaves: a leaf in front would hide it. */
export const hasHandleOverlay = (leaf: ProductVisualGeometryLeaf) =>
  Boolean(leaf.handleSide) && leaf.motion.kind === 'sliding';
