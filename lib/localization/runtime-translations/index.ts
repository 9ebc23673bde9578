import { customLinesTranslations } from './custom-lines';
import { designTranslations } from './design';
import { diagramsTranslations } from './diagrams';
import { documentsTranslations } from './documents';
import { homeTranslations } from './home';
import { kitTranslations } from './kit';
import { measuresTranslations } from './measures';
import { savedQuotationsTranslations } from './saved-quotations';
import { shellTranslations } from './shell';
import { storageTranslations } from './storage';
import { summaryTranslations } from './summary';
import { themeLabTranslations } from './theme-lab';
import type { RuntimeTranslationEntry } from './types';

/** What `uiText` translates: one file for each area of screens. */
export const RUNTIME_TRANSLATIONS: readonly RuntimeTranslationEntry[] = [
  ...customLinesTranslations,
  ...designTranslations,
  ...diagramsTranslations,
  ...documentsTranslations,
  ...homeTranslations,
  ...kitTranslations,
  ...measuresTranslations,
  ...savedQuotationsTranslations,
  ...shellTranslations,
  ...storageTranslations,
  ...summaryTranslations,
  ...themeLabTranslations,
];
