/*
 * Translates the messages shown while a custom line loads, is still to be chosen, or cannot be
 * calculated.
 */
import type { RuntimeTranslationEntry } from './types';

/**
 * The term for 'Línea Personalizada' is the same in all three rows of a language, so a new wording
 * has to be changed in each of them.
 */
export const customLinesTranslations: RuntimeTranslationEntry[] = [
  {
    text: 'Cargando la definición de la Línea Personalizada…',
    en: 'Loading the Custom Line…',
    'pt-BR': 'Carregando a Linha Personalizada…',
    hi: 'कस्टम लाइन लोड हो रही है…',
    'zh-Hans': '正在加载自定义系列…',
  },
  {
    text: 'Elige la Línea Personalizada de esta pieza.',
    en: 'Choose the Custom Line of this piece.',
    'pt-BR': 'Escolha a Linha Personalizada desta peça.',
    hi: 'इस पीस की कस्टम लाइन चुनें।',
    'zh-Hans': '请选择此件的自定义系列。',
  },
  {
    text: 'No se pudo calcular la Línea Personalizada.',
    en: 'The Custom Line could not be calculated.',
    'pt-BR': 'Não foi possível calcular a Linha Personalizada.',
    hi: 'कस्टम लाइन की गणना नहीं हो सकी।',
    'zh-Hans': '无法计算该自定义系列。',
  },
];
