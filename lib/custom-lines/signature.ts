import type { CustomLineDefinitionV2 } from './types';

/**
 * What a line says, without when and how often it was saved: by it the store and the builder see a change. The fields are
 * read in the record's own order, so an edit keeps that order.
 */
export const signature = (line: CustomLineDefinitionV2 | null): string =>
  line ? JSON.stringify({ ...line, revision: undefined, updatedAt: undefined }) : '';
