/*
 * Supplies an empty list to the table of all translations.
 */
import type { RuntimeTranslationEntry } from './types';

export const inventoryTranslations: RuntimeTranslationEntry[] = [];
