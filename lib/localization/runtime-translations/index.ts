import { accountTranslations } from './account';
import { clientsTranslations } from './clients';
import { commonTranslations } from './common';
import { costReferenceTranslations } from './cost-reference';
import { customLinesTranslations } from './custom-lines';
import { designTranslations } from './design';
import { diagramsTranslations } from './diagrams';
import { documentsTranslations } from './documents';
import { earlierLinesTranslations } from './earlier-lines';
import { financesTranslations } from './finances';
import { guideTranslations } from './guide';
import { homeTranslations } from './home';
import { inventoryTranslations } from './inventory';
import { kitTranslations } from './kit';
import { lineBuilderTranslations } from './line-builder';
import { lineConfigurationTranslations } from './line-configuration';
import { measuresTranslations } from './measures';
import { projectsTranslations } from './projects';
import { purchasesTranslations } from './purchases';
import { savedQuotationsTranslations } from './saved-quotations';
import { settingsTranslations } from './settings';
import { shellTranslations } from './shell';
import { storageTranslations } from './storage';
import { summaryTranslations } from './summary';
import { themeLabTranslations } from './theme-lab';
import { toolsTranslations } from './tools';
import { workOrdersTranslations } from './work-orders';
import type { RuntimeTranslationEntry } from './types';

/** What `uiText` translates: one file for each area of screens. */
export const RUNTIME_TRANSLATIONS: readonly RuntimeTranslationEntry[] = [
  ...accountTranslations,
  ...clientsTranslations,
  ...commonTranslations,
  ...costReferenceTranslations,
  ...customLinesTranslations,
  ...designTranslations,
  ...diagramsTranslations,
  ...documentsTranslations,
  ...earlierLinesTranslations,
  ...financesTranslations,
  ...guideTranslations,
  ...homeTranslations,
  ...inventoryTranslations,
  ...kitTranslations,
  ...lineBuilderTranslations,
  ...lineConfigurationTranslations,
  ...measuresTranslations,
  ...projectsTranslations,
  ...purchasesTranslations,
  ...savedQuotationsTranslations,
  ...settingsTranslations,
  ...shellTranslations,
  ...storageTranslations,
  ...summaryTranslations,
  ...themeLabTranslations,
  ...toolsTranslations,
  ...workOrdersTranslations,
];
