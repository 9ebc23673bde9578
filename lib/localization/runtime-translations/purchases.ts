/*
 * An empty list, spread by the index without any effect.
 */
import type { RuntimeTranslationEntry } from './types';

export const purchasesTranslations: RuntimeTranslationEntry[] = [];
