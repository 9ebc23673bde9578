/*
 * Draws two rounded outlines around a pane, the gasket next to the glass and the bead outside it.
 * Widths come from the profile relief of the scene's family, colours and strengths from family and
 * finish.
 */
import { insetBox } from '@/lib/diagrams/boxes';
import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';
import { html, type Html } from '../html';
import type { PieceDrawingContext } from './drawing-context';
import { inked, rectAt } from './shapes';

/** Gasket and bead around a pane. */
export function pdfGlazingSystem(context: PieceDrawingContext, glassBox: ProductVisualBox, leafIndex: number): Html {
  const { finish, white, scene, profileStyle } = context;
  const { gasketWidth, beadWidth, strong, monumental } = profileStyle;
  const { family } = scene.visualStyle;
  // Small panes get a narrower gap: 30 by 40 gives 1.05, and from a shorter side of about 37 it
  // stays at 1.3. The insets below are negative, so both boxes grow beyond the glass.
  const gap = Math.min(1.3, 0.035 * Math.min(glassBox.width, glassBox.height));
  const gasketColour = family === 'national' && white ? '#555A5D' : '#111519';
  const gasketInk = inked(gasketColour, gasketWidth, strong ? 0.9 : 0.62);
  const beadInk = inked(finish.highlight, beadWidth, white ? 0.54 : monumental ? 0.48 : 0.34);
  return html`<g data-pdf-glazing-system="${family}" data-pdf-glazing-leaf="${leafIndex}" fill="none"
    >${[
      html`<rect data-pdf-glazing-gasket="true" ${rectAt(insetBox(glassBox, -gap))} rx="1.1" ${gasketInk} />`,
      html`<rect data-pdf-glazing-bead="true" ${rectAt(insetBox(glassBox, -gap - beadWidth))} rx="1.4" ${beadInk} />`,
    ]}</g
  >`;
}
