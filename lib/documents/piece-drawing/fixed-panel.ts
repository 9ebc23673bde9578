/*
 * Draws the fixed regions of the geometry as panel surfaces with a caption on each, followed by
 * the dividers as profiles. The dividers come last so that they lie over the edges of the panels.
 * Regions above and below get a lying caption with their height, those at the sides a standing one
 * without it.
 */
import type { ProductVisualFixedRegion } from '@/lib/diagrams/geometry-types';
import { fixedPanelsOf } from '@/lib/engine/cuts/fixed-panels';
import { formatMeasurement, measurementUnitSymbol } from '@/lib/localization/measurement';
import type { AppLanguage, MeasurementPreferences } from '@/lib/localization/types';
import { html, type Html } from '../html';
import type { PieceDrawingContext } from './drawing-context';
import { panelSurface } from './panel-surface';
import { pdfProfileSurface } from './profile-surface';
import { CAPTION, centreX, centreY } from './shapes';

const CAPTIONS: Record<ProductVisualFixedRegion['id'], string> = {
  top: 'FIJO SUP',
  bottom: 'FIJO INF',
  left: 'FIJO IZQ',
  right: 'FIJO DER',
};

/** The fixed panels around the leaves, and the bars between. Those above and below say how high they are. */
export function fixedPanels(
  context: PieceDrawingContext,
  language: AppLanguage,
  preferences: MeasurementPreferences,
): Html[] {
  const { fixedRegions, dividers } = context.geometry;
  // These heights come from the piece in centimetres, and not from the drawn boxes. One that is
  // not above zero turns the suffix into false, so the caption is left with its name alone.
  const { above, below } = fixedPanelsOf(context.piece);
  // An older piece may not say how high its panel is; it is drawn all the same.
  const height = (centimeters: number) =>
    centimeters > 0 &&
    ` ${formatMeasurement(centimeters, preferences, language, false)}${measurementUnitSymbol(preferences.unit)}`;
  return [
    ...fixedRegions.flatMap((panel) => {
      const { id, box, widthCm, heightCm } = panel;
      // The ids left and right stand beside the leaves; of the other two, top takes the height
      // above and bottom the one below.
      const besideLeaves = id === 'left' || id === 'right';
      return [
        panelSurface(context, box, widthCm, heightCm, 'fixed'),
        besideLeaves ? standingCaption(panel) : lyingCaption(panel, height(id === 'top' ? above : below)),
      ];
    }),
    ...dividers.map((divider, place) => pdfProfileSurface(context, divider, `divider-${place}`)),
  ];
}

/**
 * The baseline lies 3 below the centre, so that letters of size 7 look centred in height.
 */
const lyingCaption = ({ id, box }: ProductVisualFixedRegion, height: string | false): Html =>
  html`<text x="${centreX(box)}" y="${centreY(box) + 3}" ${CAPTION} font-size="7" font-weight="bold" fill="#1565C0"
    >${CAPTIONS[id]}${height}</text
  >`;

/**
 * Turned by -90 degrees, the text reads upwards. The offset of 3 is applied before the turn, so on
 * the page it moves the baseline 3 to the right of the centre and not down.
 */
const standingCaption = ({ id, box }: ProductVisualFixedRegion): Html =>
  html`<text
    x="${centreX(box)}"
    y="${centreY(box) + 3}"
    transform="rotate(-90 ${centreX(box)} ${centreY(box)})"
    ${CAPTION}
    font-size="6"
    font-weight="bold"
    fill="#1565C0"
    >${CAPTIONS[id]}</text
  >`;
