/*
 * Translates the names of three areas of work.
 */
import type { RuntimeTranslationEntry } from './types';

/**
 * The test of `uiText` looks up 'Producción' and expects 'Production', so this row cannot change
 * alone.
 */
export const homeTranslations: RuntimeTranslationEntry[] = [
  {
    text: 'Órdenes de trabajo',
    en: 'Work orders',
    'pt-BR': 'Ordens de serviço',
    hi: 'वर्क ऑर्डर',
    'zh-Hans': '工单',
  },
  { text: 'Producción', en: 'Production', 'pt-BR': 'Produção', hi: 'उत्पादन', 'zh-Hans': '生产' },
  { text: 'Instalación', en: 'Installation', 'pt-BR': 'Instalação', hi: 'इंस्टॉलेशन', 'zh-Hans': '安装' },
];
