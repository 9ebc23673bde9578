import { homeTranslations } from './home';
import { kitTranslations } from './kit';
import { shellTranslations } from './shell';
import { storageTranslations } from './storage';
import { themeLabTranslations } from './theme-lab';
import type { RuntimeTranslationEntry } from './types';

/** What `uiText` translates: one file for each area of screens. */
export const RUNTIME_TRANSLATIONS: readonly RuntimeTranslationEntry[] = [
  ...homeTranslations,
  ...kitTranslations,
  ...shellTranslations,
  ...storageTranslations,
  ...themeLabTranslations,
];
