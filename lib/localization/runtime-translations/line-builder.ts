/*
 * Translates pieces of sentences of the line builder, each of which is completed by a value.
 */
import type { RuntimeTranslationEntry } from './types';

/**
 * The first row starts with the quotation mark that closes a name. The other two enclose a number,
 * so the Hindi ends in a colon before it and the Chinese goes on with a measure word.
 */
export const lineBuilderTranslations: RuntimeTranslationEntry[] = [
  {
    text: '” de todas las modulaciones?',
    en: '” from all modulations?',
    'pt-BR': '” de todas as modulações?',
    hi: '” सभी मॉड्यूलेशन से?',
    'zh-Hans': '”从所有模块？',
  },
  {
    text: 'La línea conserva',
    en: 'The line retains',
    'pt-BR': 'A linha mantém',
    hi: 'इस लाइन में अब भी हैं:',
    'zh-Hans': '该系列保留了',
  },
  {
    text: 'observaciones heredadas. Sus datos no se eliminarán automáticamente.',
    en: 'inherited notes. Your data will not be deleted automatically.',
    'pt-BR': 'observações herdadas. Seus dados não serão excluídos automaticamente.',
    hi: 'पुरानी टिप्पणियां. आपका डेटा अपने आप नहीं हटेगा.',
    'zh-Hans': '条旧版备注。您的数据不会被自动删除。',
  },
];
