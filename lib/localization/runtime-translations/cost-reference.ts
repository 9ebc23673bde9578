/*
 * Adds no rows; the index spreads an empty list here.
 */
import type { RuntimeTranslationEntry } from './types';

export const costReferenceTranslations: RuntimeTranslationEntry[] = [];
