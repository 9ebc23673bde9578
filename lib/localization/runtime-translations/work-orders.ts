/*
 * Passes an empty list on to the index.
 */
import type { RuntimeTranslationEntry } from './types';

export const workOrdersTranslations: RuntimeTranslationEntry[] = [];
