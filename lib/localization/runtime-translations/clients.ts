/*
 * Translates the client directory: its search field, its headings and the short pieces that stand
 * beside a client's figures.
 */
import type { RuntimeTranslationEntry } from './types';

/**
 * Singular and plural are separate rows, since a text is looked up as a whole; Hindi and Chinese
 * use one wording for both. The Chinese one starts with a measure word and so needs a number
 * before it. '· Última:' likewise is a piece that a value follows.
 */
export const clientsTranslations: RuntimeTranslationEntry[] = [
  {
    text: 'Buscar nombre, teléfono o proyecto',
    en: 'Search name, phone or project',
    'pt-BR': 'Buscar nome, telefone ou projeto',
    hi: 'नाम, फ़ोन या प्रोजेक्ट खोजें',
    'zh-Hans': '搜索姓名、电话或项目',
  },
  {
    text: 'Directorio derivado exclusivamente de cotizaciones reales guardadas.',
    en: 'A directory made only of quotes that were saved.',
    'pt-BR': 'Lista feita apenas dos orçamentos salvos.',
    hi: 'यह सूची केवल सहेजे गए कोटेशन से बनती है.',
    'zh-Hans': '名录只来自已保存的报价单。',
  },
  {
    text: 'Directorio y valor cotizado',
    en: 'Directory and quoted value',
    'pt-BR': 'Lista e valor orçado',
    hi: 'सूची और कोटेशन का मूल्य',
    'zh-Hans': '名录与报价金额',
  },
  {
    text: 'Sin teléfono registrado',
    en: 'No phone on record',
    'pt-BR': 'Sem telefone registrado',
    hi: 'कोई फ़ोन दर्ज नहीं',
    'zh-Hans': '未登记电话',
  },
  { text: 'cotizaciones', en: 'quotes', 'pt-BR': 'orçamentos', hi: 'कोटेशन', 'zh-Hans': '份报价' },
  { text: 'cotización', en: 'quote', 'pt-BR': 'orçamento', hi: 'कोटेशन', 'zh-Hans': '份报价' },
  { text: '· Última:', en: '· Last:', 'pt-BR': '· Último:', hi: '· पिछला:', 'zh-Hans': '· 最近:' },
];
