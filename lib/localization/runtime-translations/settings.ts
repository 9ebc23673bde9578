/*
 * Translates the names of two product lines.
 */
import type { RuntimeTranslationEntry } from './types';

/**
 * These are keys as well as names: a line renamed on the screen needs its `text` renamed here.
 */
export const settingsTranslations: RuntimeTranslationEntry[] = [
  {
    text: 'Canceles de Baño',
    en: 'Shower enclosures',
    'pt-BR': 'Box para banheiro',
    hi: 'शावर एन्क्लोज़र',
    'zh-Hans': '淋浴隔断',
  },
  {
    text: 'Compuesto 3 Pulgadas',
    en: 'Composite, 3 inches',
    'pt-BR': 'Composto de 3 polegadas',
    hi: '3 इंच कंपोज़िट',
    'zh-Hans': '3 英寸组合',
  },
];
