/*
 * Draws the hinges of one leaf, each a dark rounded plate with a thin line for the pin. The edge
 * decides whether they lie flat along the top or bottom or stand at a side, and the kind decides
 * their number, places and length. All are drawn inside the leaf box, flush with its edge.
 */
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { clamp } from '@/lib/records/clamp';
import { html, type Html } from '../html';
import { bottom, inked, lineAt, rectAt, right } from './shapes';

/** The edge that a leaf hangs on. */
export type HingeEdge = 'top' | 'bottom' | 'left' | 'right';

/** Along the edge, from its start. */
const HINGE_PLACES = { door: [0.18, 0.5, 0.82], window: [0.24, 0.76] };

/** Side hinges are spread over the height of the opening, so that neighbouring leaves have them level. */
export function leafHinges(
  { box, verticalProfileSize }: Pick<ProductVisualGeometryLeaf, 'box' | 'verticalProfileSize'>,
  edge: HingeEdge,
  opening: ProductVisualBox,
  kind: 'door' | 'window',
): Html {
  // The size across the edge: the height of a lying hinge and the width of a standing one.
  const thickness = clamp(0.38 * verticalProfileSize, 1.5, 4);
  const hinges = HINGE_PLACES[kind].map((place) => {
    if (edge === 'top' || edge === 'bottom') {
      const length = clamp(0.18 * box.width, 10, 22);
      // Lying hinges are spread over the leaf itself. For a window leaf 100 wide they are 18 long
      // and centred 24 and 76 from its left edge.
      const centre = box.x + box.width * place;
      const y = edge === 'top' ? box.y : bottom(box) - thickness;
      const level = y + thickness / 2;
      const pin = lineAt(centre - 0.34 * length, level, centre + 0.34 * length, level);
      return hinge({ x: centre - length / 2, y, width: length, height: thickness }, thickness, pin);
    }
    const length = kind === 'door' ? clamp(0.055 * opening.height, 4.5, 10) : clamp(0.045 * opening.height, 4, 8.5);
    const x = edge === 'right' ? right(box) - thickness : box.x;
    // Each place is the centre of a hinge, hence the half length taken off. In a door opening 160
    // high at y 10 a hinge is 8.8 long, and the first starts at 10 + 28.8 - 4.4 = 34.4.
    const y = opening.y + opening.height * place - length / 2;
    const middle = x + thickness / 2;
    const pin = lineAt(middle, y + 0.16 * length, middle, y + 0.84 * length);
    return hinge({ x, y, width: thickness, height: length }, thickness, pin);
  });
  if (kind === 'door') return html`<g data-pdf-door-hinge="${edge}">${hinges}</g>`;
  // Only lying window hinges carry this extra attribute.
  const marker = edge === 'top' || edge === 'bottom' ? html` data-hinge-edge="${edge}"` : null;
  return html`<g data-pdf-window-hinge="${edge}" ${marker}>${hinges}</g>`;
}

/**
 * The pin is painted after the plate, or the plate would hide it.
 */
const hinge = (box: ProductVisualBox, thickness: number, pin: Html): Html[] => [
  html`<rect ${rectAt(box)} rx="${0.34 * thickness}" fill="#20242A" ${inked('#080A0D', 0.5)} />`,
  html`<line ${pin} ${inked('#6B7280', 0.5)} />`,
];
