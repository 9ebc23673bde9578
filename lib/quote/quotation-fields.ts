import type { PieceChoices, QuoteState } from './types';

/**
 * What the state says of the quotation, not of the piece in front:
 * - "agreed" for the whole quotation: it goes on with the next piece, and changes no price of a piece.
 * - "pieces": which there are, and how far the one in front is. Set anew for the next piece; each change prices all anew.
 */
const QUOTATION_FIELDS = {
  identity: 'agreed',
  cliente: 'agreed',
  projectId: 'agreed',
  ivaActivo: 'agreed',
  quoteEditing: 'agreed',
  savedQuotationId: 'agreed',
  savedVersion: 'agreed',
  terms: 'agreed',
  contract: 'agreed',
  savedPieces: 'pieces',
  activePieceId: 'pieces',
  activePiecePosition: 'pieces',
  activePieceBefore: 'pieces',
  horizontalProfilesConfirmed: 'pieces',
  herrajesEditados: 'pieces',
  herrajesEditadosScope: 'pieces',
  leftPieces: 'pieces',
} as const satisfies Record<Exclude<keyof QuoteState, keyof PieceChoices>, 'agreed' | 'pieces'>;

type QuotationField = keyof typeof QUOTATION_FIELDS;

const isQuotationField = (field: string): field is QuotationField => Object.hasOwn(QUOTATION_FIELDS, field);

/** Whether a field of `QuoteState` is a choice of the piece in front. */
export const isPieceChoice = (field: string): boolean => !isQuotationField(field);

/** Whether a change of this field can change what a piece is or costs. */
export const concernsPieces = (field: string): boolean =>
  !isQuotationField(field) || QUOTATION_FIELDS[field] === 'pieces';

/** What was agreed for the whole quotation. */
export const agreementOf = (state: QuoteState): Partial<QuoteState> =>
  Object.fromEntries(
    Object.entries(state).filter(([field]) => isQuotationField(field) && QUOTATION_FIELDS[field] === 'agreed'),
  );
