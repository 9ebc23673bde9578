/*
 * Brings together what the drawing of a custom-line piece needs: the finish, the glass look, the
 * caption and the layout, and passes them to customRenderLayoutToSvg. The finish found in the
 * snapshot goes before that of the quotation, which serves only when the snapshot has none.
 */
import { chosenFinish } from '@/lib/custom-lines/chosen-finish';
import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import { buildCustomRenderLayoutV2, customLayoutHeight } from '@/lib/diagrams/custom-layout';
import { isPlanks, leafPlanks } from '@/lib/diagrams/custom-line-look';
import { isLightFinish } from '@/lib/diagrams/finish-appearance';
import { buildProductVisualScene } from '@/lib/diagrams/scene';
import { formatMeasurement } from '@/lib/localization/measurement';
import type { AppLanguage, MeasurementPreferences } from '@/lib/localization/types';
import type { QuotePiece } from '@/lib/quote/types';
import type { Html } from '../html';
import { customRenderLayoutToSvg } from './custom-layout-svg';

/** A piece of a workshop's own line, in the finish that its profiles were chosen in. */
export function customPieceSvg(
  piece: QuotePiece,
  { render, snapshot }: CustomPieceBundle,
  quotationFinish: string,
  language: AppLanguage,
  preferences: MeasurementPreferences,
): Html {
  const chosen = chosenFinish(snapshot);
  const finishId = chosen?.id ?? quotationFinish;
  const { finish, glass, frameType } = buildProductVisualScene(piece, finishId, chosen && [chosen]);
  // A light finish is drawn flat: its gradient has the plain fill at every stop.
  const soft = isLightFinish(finish.id);
  const planks = isPlanks(glass) ? leafPlanks(render, glass) : undefined;
  // The fills of glass and finish go both into the layout and into the paint below. They must stay
  // equal, because the SVG step finds panes and profiles by comparing these colours.
  const colours = {
    glassFill: glass.fill,
    ...(planks && { fillFill: glass.fill }),
    frameFill: finish.fill,
    gridFill: finish.fill,
  };
  // Width first, joined into one caption such as "120 × 150", with each length formatted by the
  // user's preferences.
  const size = [render.widthCm, render.heightCm].map((length) => formatMeasurement(length, preferences, language));
  // The height is worked out for a width of 220, so the layout has to be built with that same
  // width.
  const height = customLayoutHeight(render, 220, 200);
  const layout = buildCustomRenderLayoutV2(render, 220, height, colours, size.join(' × '));
  return customRenderLayoutToSvg(layout, {
    token: [piece.id, finishId, piece.tipoVidrio].join('-'),
    aluminumFill: finish.fill,
    aluminumEdge: finish.edge,
    aluminumHighlight: finish.highlight,
    glassFill: glass.fill,
    glassStroke: glass.stroke,
    glassOpacity: glass.opacity,
    matte: finish.material === 'matte',
    white: finish.id === 'blanco',
    softBrushed: soft,
    flat: soft,
    frameType,
    planks,
  });
}
