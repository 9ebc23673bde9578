import type { OpeningReference } from '@/lib/projects/types';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuotePiece } from '@/lib/quote/types';

/**
 * A quotation of another device as this one stores it: photos are files of the device that took them, so each opening
 * keeps the photos that the local copy of the quotation has of it, and never gets any of the other device.
 */
export function withLocalPhotos(remote: Quotation, local: Quotation | undefined): Quotation {
  const { openingReference, openingReferences, calculationSnapshot, ...rest } = remote;
  const listed = photosByOpening(local?.openingReferences);
  const first = photosByOpening([...(local?.openingReferences ?? []), local?.openingReference]);
  const ofPieces = photosByOpening(local?.piezas.map((piece) => piece.openingReference));
  const piece = (remotePiece: QuotePiece): QuotePiece =>
    remotePiece.openingReference
      ? { ...remotePiece, openingReference: withPhotos(remotePiece.openingReference, ofPieces) }
      : remotePiece;
  return {
    ...rest,
    piezas: remote.piezas.map(piece),
    ...(openingReference && { openingReference: withPhotos(openingReference, first) }),
    ...(openingReferences && { openingReferences: openingReferences.map((each) => withPhotos(each, listed)) }),
    ...(calculationSnapshot && {
      calculationSnapshot: calculationSnapshot.map((unit) => ({ ...unit, pieza: piece(unit.pieza) })),
    }),
  };
}

/** Of two references to one opening the later counts. */
function photosByOpening(references: (OpeningReference | undefined)[] = []): Map<string, string[]> {
  return new Map(references.flatMap((each) => (each ? [[each.openingId, each.photoUris] as const] : [])));
}

const withPhotos = (reference: OpeningReference, photos: Map<string, string[]>): OpeningReference => ({
  ...reference,
  photoUris: [...(photos.get(reference.openingId) ?? [])],
});
