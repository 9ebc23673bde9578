/*
 * Translates the messages for data that could not be saved or found.
 */
import type { RuntimeTranslationEntry } from './types';

/**
 * The wording has to match the message that reaches `uiText` to the letter, or the user reads it
 * in Spanish. 'No existe' becomes 'no longer exists' in all four languages.
 */
export const storageTranslations: RuntimeTranslationEntry[] = [
  {
    text: 'No se pudo guardar el historial.',
    en: 'The history could not be saved.',
    'pt-BR': 'Não foi possível salvar o histórico.',
    hi: 'इतिहास सहेजा नहीं जा सका.',
    'zh-Hans': '无法保存历史记录。',
  },
  {
    text: 'No se pudo guardar la configuración.',
    en: 'The settings could not be saved.',
    'pt-BR': 'Não foi possível salvar as configurações.',
    hi: 'सेटिंग सहेजी नहीं जा सकी.',
    'zh-Hans': '无法保存设置。',
  },
  {
    text: 'La cotización que se desea actualizar no existe.',
    en: 'The quote to be updated no longer exists.',
    'pt-BR': 'O orçamento a ser atualizado não existe mais.',
    hi: 'जिस कोटेशन को अपडेट करना है वह अब मौजूद नहीं है.',
    'zh-Hans': '要更新的报价单已不存在。',
  },
];
