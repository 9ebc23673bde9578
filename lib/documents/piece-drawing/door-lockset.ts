/*
 * Draws a plate, a lever and a small ellipse from one centre line near the free edge of the leaf.
 * Widths follow the leaf and its profile, while height and level follow the opening, and clamps
 * keep the parts legible on very small or large drawings.
 */
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { clamp } from '@/lib/records/clamp';
import { html, type Html } from '../html';
import { inked, lineAt, rectAt, right } from './shapes';

/** Lock and lever, on the edge away from the hinges; the lever points into the leaf. */
export function doorLockset(
  { box, verticalProfileSize: profile }: Pick<ProductVisualGeometryLeaf, 'box' | 'verticalProfileSize'>,
  hingeEdge: 'left' | 'right',
  opening: ProductVisualBox,
): Html {
  // A leaf at x 0, 80 wide, with profile 10 and hinges on the left puts the centre line at 74.6;
  // the lever is then -15.2 long and ends at 59.4.
  const x = hingeEdge === 'right' ? box.x + 0.54 * profile : right(box) - 0.54 * profile;
  const width = clamp(0.58 * profile, 3.2, 7);
  const height = clamp(0.16 * opening.height, 16, 29);
  // The plate is centred at 49 percent of the opening's height, whatever its own height was
  // clamped to.
  const top = opening.y + 0.49 * opening.height - height / 2;
  const lever = clamp(0.19 * box.width, 8, 19) * (hingeEdge === 'right' ? 1 : -1);
  const leverY = top + 0.34 * height;
  const leverInk = inked('#0B0D10', clamp(0.34 * width, 1.5, 3));
  const plate = rectAt({ x: x - width / 2, y: top, width, height });
  return html`<g data-pdf-door-lockset="narrow-black-lever"
    >${[
      html`<rect ${plate} rx="${0.48 * width}" fill="#111317" ${inked('#343A43', 0.6)} />`,
      html`<line ${lineAt(x, leverY, x + lever, leverY)} ${leverInk} stroke-linecap="round" />`,
      html`<ellipse
        cx="${x}"
        cy="${top + 0.72 * height}"
        rx="${0.18 * width}"
        ry="${0.24 * width}"
        fill="#0A0C0F"
        ${inked('#747B85', 0.4)}
      />`,
    ]}</g
  >`;
}
