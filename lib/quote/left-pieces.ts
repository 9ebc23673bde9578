import { sameJson } from '@/lib/records/same-json';
import { createDefaultQuoteState } from './default-state';
import { NO_PANELS_AND_GRID } from './panels-and-grid';
import { hasPiece } from './pieces';
import { isNationalSlidingWindow } from './product-choices';
import { isPieceChoice } from './quotation-fields';
import type { LeftPiece, PieceChoices, QuoteState } from './types';

/** These are the same whatever is made for the opening or in the whole quotation, or chosen again with the line. */
const NOT_LEFT: ReadonlySet<string> = new Set<keyof QuoteState>([
  'openingId',
  'openingReference',
  'ancho',
  'alto',
  'cantidad',
  'linea',
  'lineCategory',
  'panelFillChargeMethod',
]);

/**
 * Leaves the piece in front for another line or product. A piece of that one which was left before is the same again: what
 * came between may have been tapped by mistake.
 */
export function takeUpPiece(state: QuoteState, isWanted: (piece: LeftPiece) => boolean): QuoteState {
  const left = state.leftPieces.findLast(isWanted);
  return { ...state, ...left, ...(left && chosenSince(state)), leftPieces: withPieceLeft(state) };
}

/**
 * Makes the piece in another configuration of its own line, which has finishes and grids of its own. One that was left
 * before has them again.
 */
export function takeUpVariant(state: QuoteState, customVariantId: string | null): QuoteState {
  const { customLineId, customFinishId, leftPieces } = state;
  if (customVariantId === state.customVariantId) return state;
  const left = leftPieces.findLast(
    (piece) => piece.customLineId === customLineId && piece.customVariantId === customVariantId,
  );
  // The finish step comes next, and gives all profiles the one that was chosen since.
  const isRefinished = customFinishId !== null && customFinishId !== left?.customFinishId;
  return {
    ...state,
    ...NO_PANELS_AND_GRID,
    customVariantId,
    customFinishId: left ? (customFinishId ?? left.customFinishId) : null,
    customProfileFinishSelections: (!isRefinished && left?.customProfileFinishSelections) || {},
    customGridEnabled: left?.customGridEnabled ?? false,
    customGridTemplateId: left?.customGridTemplateId ?? null,
    leftPieces: withPieceLeft(state),
  };
}

/** The pieces that were left, with the one in front. */
export function withPieceLeft(state: QuoteState): LeftPiece[] {
  const { producto, customLineId, customVariantId, leftPieces } = state;
  if (!hasPiece(state)) return leftPieces;
  const isSame = (left: LeftPiece) =>
    left.producto === producto && left.customLineId === customLineId && left.customVariantId === customVariantId;
  const others = leftPieces.filter((left) => !isSame(left));
  const choices = Object.entries(state).filter(([field]) => isPieceChoice(field) && !NOT_LEFT.has(field));
  return [...others, Object.fromEntries(choices) as unknown as LeftPiece];
}

const FINISH: (keyof QuoteState)[] = ['colorAluminio'];
export const GLASS_CHOICES: (keyof PieceChoices)[] = [
  'tipoVidrio',
  'espesorVidrio',
  'esmerilado',
  'templado',
  'templadoSupplyMode',
  'laminado',
  'laminadoConfig',
  'insulado',
  'insulatedGlassConfig',
];
const SCREENS: (keyof QuoteState)[] = ['mosquiteroCantidad'];

/** Every standard piece is asked for these: the last answer holds. */
function chosenSince(state: QuoteState): Partial<QuoteState> {
  const usual = createDefaultQuoteState();
  const isChanged = (fields: (keyof QuoteState)[]) => fields.some((field) => !sameJson(state[field], usual[field]));
  // A line of the workshop begins with the usual finish and glass, and a bath enclosure without screens: nobody chose them.
  const isAnswer = (fields: (keyof QuoteState)[]) =>
    isChanged(fields) || (fields !== SCREENS && state.producto !== 'custom_line');
  const fields = [FINISH, GLASS_CHOICES, SCREENS].filter(isAnswer).flat();
  // A fixed window is made of the profiles that were chosen before it.
  if (isNationalSlidingWindow(state)) fields.push('pulgadas');
  return Object.fromEntries(fields.map((field) => [field, state[field]]));
}
