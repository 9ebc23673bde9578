import type { DocumentPicker } from './types';

/** A test writes what the user chooses next; null cancels. */
export const memoryDocuments: { next: { uri: string; name: string } | null } = { next: null };

export const documentPicker = { pick: async () => memoryDocuments.next } satisfies DocumentPicker;
