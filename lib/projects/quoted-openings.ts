import type { Quotation } from '@/lib/quote/quotation';
import type { QuotePiece } from '@/lib/quote/types';
import { normalizeOpeningReference } from './normalize-project';
import type { OpeningReference, Project } from './types';

export const quotationsForProject = (id: string, quotations: readonly Quotation[]): Quotation[] =>
  quotations.filter(({ projectId }) => projectId === id);

/** The quotations that an opening is in, whatever became of them. */
export const quotationsForOpening = (openingId: string, quotations: readonly Quotation[]): Quotation[] =>
  quotations.filter((quotation) => openingIdsOf(quotation).includes(openingId));

/** Every opening that a quotation is for. Older ones name only the first, or leave it to their pieces. */
export const openingIdsOf = ({ openingId, openingIds, piezas }: Quotation): string[] =>
  [openingId, ...(openingIds ?? []), ...(piezas ?? []).map((piece) => piece.openingId)].flatMap((id) => id || []);

/**
 * An opening as it was when it was quoted. Of several pieces for it the last has the newest; of older quotations only the
 * first opening may be known.
 */
export function quotedReference(
  openingId: string,
  { openingReference, openingReferences = [], piezas = [] }: Partial<Quotation>,
): OpeningReference | null {
  const references = [openingReference, ...openingReferences, ...piezas.map((piece) => piece.openingReference)];
  return normalizeOpeningReference(references.findLast((reference) => reference?.openingId === openingId));
}

export const isOpeningQuoted = (openingId: string, quotations: readonly Quotation[]): boolean =>
  quotationsForOpening(openingId, quotations).length > 0;

/** The openings of a project that are neither in a quotation of the history nor among `taken`; 0 without a project. */
export const countPendingOpenings = (
  project: Project | undefined,
  taken: readonly (string | null | undefined)[],
  quotations: readonly Quotation[],
): number =>
  (project?.survey.openings ?? []).filter(({ id }) => !taken.includes(id) && !isOpeningQuoted(id, quotations)).length;

/** One reference for each opening that the pieces are for: of several pieces the last has the newest. */
export function openingReferencesForPieces(
  pieces: Pick<QuotePiece, 'openingId' | 'openingReference'>[],
): OpeningReference[] {
  const references = new Map<string, OpeningReference>();
  for (const { openingId, openingReference } of pieces) {
    if (openingId && openingReference) references.set(openingId, openingReference);
  }
  return [...references.values()].map((reference) => structuredClone(reference));
}
