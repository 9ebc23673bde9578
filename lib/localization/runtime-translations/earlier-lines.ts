/*
 * Translates one piece of a sentence, whose bullet stays in each language.
 */
import type { RuntimeTranslationEntry } from './types';

export const earlierLinesTranslations: RuntimeTranslationEntry[] = [
  { text: 'hojas •', en: 'sashes •', 'pt-BR': 'folhas •', hi: 'सैष •', 'zh-Hans': '窗扇 •' },
];
