/*
 * Translates the hints and descriptions that go with the drawing of a piece, which can be tapped
 * to open or close it unless it is fixed.
 */
import type { RuntimeTranslationEntry } from './types';

/**
 * Opening and closing are separate rows, and so are ordinary and custom pieces, because no row has
 * a slot for a word. The word 'custom' inside the Spanish texts is part of the key and must stay,
 * although each language translates it. 'Toca la pieza ·' ends in a separator and is continued by
 * another text, whereas the dot in 'Configuración fija · sin movimiento' lies inside one key.
 */
export const diagramsTranslations: RuntimeTranslationEntry[] = [
  {
    text: 'Tocar la pieza para cerrarla',
    en: 'Tap the piece to close it',
    'pt-BR': 'Tocar na peça para fechá-la',
    hi: 'बंद करने के लिए पीस पर टैप करें',
    'zh-Hans': '点按构件即可关闭',
  },
  {
    text: 'Tocar la pieza para abrirla',
    en: 'Tap the piece to open it',
    'pt-BR': 'Tocar na peça para abri-la',
    hi: 'खोलने के लिए पीस पर टैप करें',
    'zh-Hans': '点按构件即可打开',
  },
  { text: 'Pieza fija', en: 'Fixed piece', 'pt-BR': 'Peça fixa', hi: 'स्थिर पीस', 'zh-Hans': '固定构件' },
  {
    text: 'Toca la pieza ·',
    en: 'Tap the piece ·',
    'pt-BR': 'Toque na peça ·',
    hi: 'पीस पर टैप करें ·',
    'zh-Hans': '点按构件 ·',
  },
  {
    text: 'Configuración fija · sin movimiento',
    en: 'Fixed configuration · no movement',
    'pt-BR': 'Configuração fixa · sem movimento',
    hi: 'स्थिर विन्यास · कोई गति नहीं',
    'zh-Hans': '固定配置 · 不可移动',
  },
  {
    text: 'Representación visual de la pieza; toca para abrir o cerrar',
    en: 'Drawing of the piece; tap to open or close',
    'pt-BR': 'Desenho da peça; toque para abrir ou fechar',
    hi: 'पीस का चित्र; खोलने या बंद करने के लिए टैप करें',
    'zh-Hans': '构件图示；点按可打开或关闭',
  },
  {
    text: 'Tocar la pieza custom para abrirla',
    en: 'Tap the custom piece to open it',
    'pt-BR': 'Tocar na peça personalizada para abri-la',
    hi: 'कस्टम पीस को खोलने के लिए टैप करें',
    'zh-Hans': '点按定制构件即可打开',
  },
  {
    text: 'Tocar la pieza custom para cerrarla',
    en: 'Tap the custom piece to close it',
    'pt-BR': 'Tocar na peça personalizada para fechá-la',
    hi: 'कस्टम पीस को बंद करने के लिए टैप करें',
    'zh-Hans': '点按定制构件即可关闭',
  },
  {
    text: 'Representación custom fija',
    en: 'Drawing of a fixed custom piece',
    'pt-BR': 'Desenho de uma peça personalizada fixa',
    hi: 'स्थिर कस्टम पीस का चित्र',
    'zh-Hans': '固定定制构件示意图',
  },
];
