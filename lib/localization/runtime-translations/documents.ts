/*
 * Exports a list without rows, which the index accepts unchanged.
 */
import type { RuntimeTranslationEntry } from './types';

export const documentsTranslations: RuntimeTranslationEntry[] = [];
