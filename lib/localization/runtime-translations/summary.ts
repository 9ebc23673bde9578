/*
 * Translates the summary's notice about a piece without a calculation, and a label for glass.
 */
import type { RuntimeTranslationEntry } from './types';

/**
 * The first two rows enclose the number of the piece. In Chinese they are two halves of one
 * expression, so 'La pieza' cannot serve as a label by itself.
 */
export const summaryTranslations: RuntimeTranslationEntry[] = [
  {
    text: 'La pieza',
    en: 'Piece',
    'pt-BR': 'A peça',
    hi: 'पीस',
    'zh-Hans': '第',
  },
  {
    text: 'no está calculada. Edítala o elimínala.',
    en: 'has not been calculated. Edit or remove it.',
    'pt-BR': 'não foi calculada. Edite-a ou remova-a.',
    hi: 'की गणना नहीं हुई है। उसे संपादित करें या हटाएँ।',
    'zh-Hans': '件尚未计算。请编辑或删除它。',
  },
  {
    text: 'Vidrio de sección',
    en: 'Section glass',
    'pt-BR': 'Vidro da seção',
    hi: 'खंड का काँच',
    'zh-Hans': '分格玻璃',
  },
];
