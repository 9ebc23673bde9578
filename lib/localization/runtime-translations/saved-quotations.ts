/*
 * Leaves the table as it is, since its list is empty.
 */
import type { RuntimeTranslationEntry } from './types';

export const savedQuotationsTranslations: RuntimeTranslationEntry[] = [];
