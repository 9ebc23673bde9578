/*
 * Translates two short labels; 'Total (' keeps its bracket open for what follows.
 */
import type { RuntimeTranslationEntry } from './types';

export const toolsTranslations: RuntimeTranslationEntry[] = [
  { text: 'Barra', en: 'Bar', 'pt-BR': 'Barra', hi: 'बार', 'zh-Hans': '整料' },
  { text: 'Total (', en: 'Total (', 'pt-BR': 'Total (', hi: 'कुल (', 'zh-Hans': '总计 (' },
];
