import type { Quotation } from '@/lib/quote/quotation';
import type { QuotePiece } from '@/lib/quote/types';

/**
 * One row of the list. An open card takes several, so that the drawing of a piece is made only when it comes into view.
 */
export type CardRow = { key: string; quotation: Quotation } & (
  | { part: 'head'; expanded: boolean }
  | { part: 'figures' }
  | { part: 'piece'; piece: QuotePiece; position: number }
  | { part: 'more' }
  | { part: 'end' }
);

/** Under twelve drawings nobody finds the buttons. One more than these is shown at once: the button would save little. */
const FIRST_PIECES = 3;

export const cardRows = (
  quotations: readonly Quotation[],
  expandedId: string | null,
  showsAllPieces = false,
): CardRow[] =>
  quotations.flatMap((quotation): CardRow[] => {
    const { id } = quotation;
    // Here a damaged record would cost the whole list, not its card.
    const pieces = Array.isArray(quotation.piezas) ? quotation.piezas : [];
    const expanded = id === expandedId;
    const head: CardRow = { key: id, part: 'head', quotation, expanded };
    if (!expanded) return [head];
    const hasMore = !showsAllPieces && pieces.length > FIRST_PIECES + 1;
    return [
      head,
      { key: `${id}:figures`, part: 'figures', quotation },
      ...(hasMore ? pieces.slice(0, FIRST_PIECES) : pieces).map((piece, index): CardRow => {
        const position = index + 1;
        return { key: `${id}:piece:${position}`, part: 'piece', quotation, piece, position };
      }),
      ...(hasMore ? [{ key: `${id}:more`, part: 'more', quotation } as const] : []),
      { key: `${id}:end`, part: 'end', quotation },
    ];
  });
