/*
 * Draws one internal frame as a stack of rectangles on the same box, painted from the glass fill
 * through a faint dark outline to the bar in the finish colour. One profile gets a further thin
 * line inside the bar. Box, angle and bar width all come from placeInternalFrame, and the
 * rectangles themselves stay upright: the transform of their group turns them together around the
 * centre of the box.
 */
import { insetBox } from '@/lib/diagrams/boxes';
import { placeInternalFrame } from '@/lib/diagrams/door-accessory-boxes';
import { plainFinishColour } from '@/lib/diagrams/finish-appearance';
import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';
import { getProductVisualGlassAppearance } from '@/lib/diagrams/glass-appearance';
import { drawnLeafSize } from '@/lib/diagrams/leaf-size';
import type { DoorInternalFrame } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import { html, type Html } from '../html';
import { centreX, centreY, inked, rectAt } from './shapes';

/** A small framed light in a door leaf. */
export function internalFrame(frame: DoorInternalFrame, pane: ProductVisualBox, piece: QuotePiece): Html {
  // Strokes straddle the outline of the box, so the dark one, 1.1 wider than the bar, shows 0.55
  // on either side of it. With a profileWidth of 4 the extra line of pilastra_ventana lies 2.4
  // inside the box and is 0.88 wide; below about 3.64 its minimum of 0.8 takes over.
  const { box, degrees, profileWidth } = placeInternalFrame(frame, pane, drawnLeafSize(piece));
  const colour = plainFinishColour(frame.finishId);
  const glass = getProductVisualGlassAppearance(frame.glassType);
  return html`<g
    data-pdf-door-internal-frame="${frame.id}"
    data-internal-frame-profile="${frame.profile}"
    data-internal-frame-glass="${frame.glassType}"
    transform="rotate(${degrees} ${centreX(box)} ${centreY(box)})"
    >${[
      html`<rect ${rectAt(box)} fill="${glass.fill}" fill-opacity="${glass.opacity}" ${inked(glass.stroke, 0.55)} />`,
      html`<rect ${rectAt(box)} fill="none" ${inked('#020617', profileWidth + 1.1, 0.18)} />`,
      html`<rect ${rectAt(box)} fill="none" ${inked(colour, profileWidth)} />`,
      frame.profile === 'pilastra_ventana' &&
        html`<rect
          ${rectAt(insetBox(box, 0.6 * profileWidth))}
          fill="none"
          ${inked(colour, Math.max(0.8, 0.22 * profileWidth), 0.78)}
        />`,
    ]}</g
  >`;
}
