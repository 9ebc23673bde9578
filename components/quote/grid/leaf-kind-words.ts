import type { GridLeafKind } from '@/lib/quote-design/grid-leaf-kind';

/** The workshop's words, in every language. */
export const LEAF_KIND_WORDS: Record<GridLeafKind, string> = { F: 'Fija', C: 'Corrediza' };
