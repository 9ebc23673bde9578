import type { LoadedCustomLine } from './piece-types';

/** The custom lines of a quotation's pieces by their id. One that is still being read is missing. */
export type QuotedLines = Readonly<Record<string, LoadedCustomLine>>;

export const NO_LINE: LoadedCustomLine = { customLine: null, earlierLine: null };
