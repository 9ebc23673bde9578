import { homeTranslations } from './home';
import type { RuntimeTranslationEntry } from './types';

/** What `uiText` translates: one file for each area of screens. */
export const RUNTIME_TRANSLATIONS: readonly RuntimeTranslationEntry[] = [...homeTranslations];
