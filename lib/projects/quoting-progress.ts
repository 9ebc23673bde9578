import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { isAccepted } from '@/lib/history/quote-figures';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuotePiece, QuoteState, SavedPieceData } from '@/lib/quote/types';
import { openingIdsOf, quotationsForOpening, quotedReference } from './quoted-openings';
import type { OpeningReference, Project, ProjectOpening } from './types';

/** Of the quotation under construction. */
type HeldPieces = Pick<QuoteState, 'savedPieces' | 'activePieceBefore'>;

/** A piece that was opened for editing and left stands aside from the others, and still belongs to the quotation. */
const heldPieces = ({ savedPieces, activePieceBefore }: HeldPieces): SavedPieceData[] =>
  activePieceBefore ? [...savedPieces, activePieceBefore] : savedPieces;

export type OpeningState = 'inQuote' | 'quoted' | 'pending';

export interface QuotedOpening {
  opening: ProjectOpening;
  state: OpeningState;
  /** Saved quotations that the opening is in. */
  quotations: number;
  /**
   * The opening as the quotation that counts has it: that one is cut for what was measured then, whatever the survey says now.
   * Null also once a piece was corrected to what the survey says.
   */
  quotedAs: OpeningReference | null;
  /** How many equal pieces are quoted, where the survey counts more: the number is set by hand. Else null. */
  onlyQuoted: number | null;
  /** Whether a quotation may begin or go on with it. */
  selectable: boolean;
}

/** How far the openings of a project are quoted. One may be quoted and in the quotation under construction too. */
export function quotingProgress(
  project: Project,
  quote: HeldPieces & Pick<QuoteState, 'projectId'>,
  history: readonly Quotation[],
) {
  const ownPieces = quote.projectId === project.id ? heldPieces(quote) : [];
  const current = new Set(ownPieces.flatMap(({ pieza }) => pieza.openingId || []));
  const openings = project.survey.openings.map((opening): QuotedOpening => {
    // The history comes newest first.
    const quotations = quotationsForOpening(opening.id, history);
    const state = current.has(opening.id) ? 'inQuote' : quotations.length > 0 ? 'quoted' : 'pending';
    const counting: Partial<Quotation> | undefined =
      state === 'inQuote' ? { piezas: ownPieces.map(({ pieza }) => pieza) } : quotationThatCounts(quotations);
    // The rest may have been sold by itself. The quotation under construction may be one of these, opened again.
    const soldBeside = state === 'inQuote' ? [] : quotations.filter((each) => each !== counting && isAccepted(each));
    return {
      opening,
      state,
      quotations: quotations.length,
      quotedAs: counting && !counting.piezas?.some(fits(opening)) ? quotedReference(opening.id, counting) : null,
      onlyQuoted: fewerThanMeasured(
        opening,
        [counting, ...soldBeside].flatMap((each) => each?.piezas ?? []),
      ),
      selectable: state === 'pending' || (state === 'quoted' && current.size === 0),
    };
  });
  return {
    openings,
    quoted: openings.filter(({ quotations }) => quotations > 0).length,
    inQuote: current.size,
    pending: openings.filter(({ state }) => state === 'pending').length,
    /** Whether the next opening joins the quotation under construction; else it begins a new one. */
    continues: ownPieces.length > 0,
  };
}

/** The newest of those that are being made. A later offer, for what was measured since, doesn't change what is cut. */
const quotationThatCounts = (newestFirst: readonly Quotation[]): Quotation | undefined =>
  newestFirst.find(({ status }) => status === 'aprobado' || status === 'en_proceso') ??
  newestFirst.find(({ status }) => status !== 'cancelado');

/** An older quotation may name its opening without saying which of its pieces are for it. */
function fewerThanMeasured({ id, quantity }: ProjectOpening, pieces: readonly QuotePiece[]): number | null {
  const units = pieces
    .filter(({ openingId }) => openingId === id)
    .reduce((count, { cantidad }) => count + clampEqualPieces(cantidad), 0);
  return units > 0 && units < quantity ? units : null;
}

/** Whether a piece is for this opening, and as large. */
const fits =
  ({ id, widthCm, heightCm }: ProjectOpening) =>
  ({ openingId, ancho, alto }: QuotePiece): boolean =>
    openingId === id && ancho === widthCm && alto === heightCm;

/** Every opening that a saved quotation or the one under construction is for, deleted ones included. */
export const openingIdsInQuotations = (
  quote: HeldPieces & Pick<QuoteState, 'openingId'>,
  history: readonly Quotation[],
): string[] => [
  ...history.flatMap(openingIdsOf),
  ...[quote.openingId, ...heldPieces(quote).map(({ pieza }) => pieza.openingId)].flatMap((id) => id || []),
];
