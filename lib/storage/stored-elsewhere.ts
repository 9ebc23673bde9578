/** Another tab has changed or deleted the record since it was read here. */
export class StoredElsewhereError extends Error {}

/**
 * Called within the step that stores the record, or it would come too late. `known` is the `updatedAt` of the record as it
 * was last read or written here; without it the record is stored whatever is there.
 */
export function refuseIfStoredElsewhere(stored: { updatedAt: string } | undefined, known: string | undefined): void {
  if (known !== undefined && stored?.updatedAt !== known) throw new StoredElsewhereError();
}
