/*
 * Gives the common table an empty list, hence no translations.
 */
import type { RuntimeTranslationEntry } from './types';

export const designTranslations: RuntimeTranslationEntry[] = [];
