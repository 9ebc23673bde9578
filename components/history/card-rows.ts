import type { Quotation } from '@/lib/quote/quotation';
import type { QuotePiece } from '@/lib/quote/types';

/**
 * One row of the list. An open card takes several, so that the drawing of a piece is made only when it comes into view.
 */
export type CardRow = { key: string; quotation: Quotation } & (
  | { part: 'head'; expanded: boolean }
  | { part: 'figures' }
  | { part: 'piece'; piece: QuotePiece; position: number }
  | { part: 'end' }
);

export const cardRows = (quotations: readonly Quotation[], expandedId: string | null): CardRow[] =>
  quotations.flatMap((quotation): CardRow[] => {
    const { id } = quotation;
    // Here a damaged record would cost the whole list, not its card.
    const pieces = Array.isArray(quotation.piezas) ? quotation.piezas : [];
    const expanded = id === expandedId;
    const head: CardRow = { key: id, part: 'head', quotation, expanded };
    if (!expanded) return [head];
    return [
      head,
      { key: `${id}:figures`, part: 'figures', quotation },
      ...pieces.map((piece, index): CardRow => {
        const position = index + 1;
        return { key: `${id}:piece:${position}`, part: 'piece', quotation, piece, position };
      }),
      { key: `${id}:end`, part: 'end', quotation },
    ];
  });
