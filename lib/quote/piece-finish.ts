import type { QuotePiece } from './types';

/** Finish id of a piece: its own, else that of its quotation. */
export const resolvePieceAluminumColor = (
  { colorAluminio }: Pick<QuotePiece, 'colorAluminio'>,
  quotationFinish = 'natural',
): string => colorAluminio ?? quotationFinish;
