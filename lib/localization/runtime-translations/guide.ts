/*
 * Has no rows; the index spreads it like the others.
 */
import type { RuntimeTranslationEntry } from './types';

export const guideTranslations: RuntimeTranslationEntry[] = [];
