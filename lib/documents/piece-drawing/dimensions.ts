/*
 * Draws the two dimension lines of a piece with their labels. The positions come from the
 * drawing's geometry, but the numbers come from the piece itself, so the labels give the real
 * measurements whatever the scale of the drawing.
 */
import { formatMeasurement } from '@/lib/localization/measurement';
import type { AppLanguage, MeasurementPreferences } from '@/lib/localization/types';
import { html, type Html } from '../html';
import type { PieceDrawingContext } from './drawing-context';
import { inked, lineAt } from './shapes';

const COLOUR = '#E66919';

/** Overall width and height, in the units of the quotation. */
export function pieceDimensions(
  { piece, geometry, ids }: PieceDrawingContext,
  language: AppLanguage,
  preferences: MeasurementPreferences,
): Html[] {
  const { width, height } = geometry.dimensions;
  // The arrowheads are only referred to here. Markers with these ids must exist in the same
  // document, or the lines end bare.
  const arrows = html`marker-start="url(#${ids.arrowLeft})" marker-end="url(#${ids.arrowRight})"`;
  const ink = inked(COLOUR, 0.8);
  const font = html`text-anchor="middle" font-size="9" font-weight="bold" fill="${COLOUR}"`;
  // A quarter turn about the label's own anchor point, so the text reads from bottom to top and
  // stays where the geometry put it.
  const upwards = html`transform="rotate(-90 ${height.labelX} ${height.labelY})"`;
  return [
    html`<line data-pdf-width-dimension="line" ${lineAt(width.x1, width.y, width.x2, width.y)} ${ink} ${arrows} />`,
    html`<text data-pdf-width-dimension="label" x="${width.labelX}" y="${width.labelY}" ${font}
      >${formatMeasurement(piece.ancho, preferences, language)}</text
    >`,
    html`<line
      data-pdf-height-dimension="line"
      ${lineAt(height.x, height.y1, height.x, height.y2)}
      ${ink}
      ${arrows}
    />`,
    html`<text data-pdf-height-dimension="label" x="${height.labelX}" y="${height.labelY}" ${upwards} ${font}
      >${formatMeasurement(piece.alto, preferences, language)}</text
    >`,
  ];
}
