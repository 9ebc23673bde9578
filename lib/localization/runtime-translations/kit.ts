import type { RuntimeTranslationEntry } from './types';

export const kitTranslations: RuntimeTranslationEntry[] = [
  { text: 'Actualizar', en: 'Update', 'pt-BR': 'Atualizar', hi: 'अपडेट करें', 'zh-Hans': '更新' },
  {
    text: 'Aumentar cantidad',
    en: 'Increase quantity',
    'pt-BR': 'Aumentar quantidade',
    hi: 'मात्रा बढ़ाएं',
    'zh-Hans': '增加数量',
  },
  {
    text: 'Disminuir cantidad',
    en: 'Decrease quantity',
    'pt-BR': 'Diminuir quantidade',
    hi: 'मात्रा घटाएं',
    'zh-Hans': '减少数量',
  },
  { text: 'Guardando…', en: 'Saving…', 'pt-BR': 'Salvando…', hi: 'सहेजा जा रहा है…', 'zh-Hans': '正在保存…' },
  {
    text: 'No se pudo dibujar esta pieza. Revisa sus medidas.',
    en: 'This piece could not be drawn. Check its measurements.',
    'pt-BR': 'Não foi possível desenhar esta peça. Confira as medidas.',
    hi: 'यह पीस नहीं बनाया जा सका. इसके माप जांचें.',
    'zh-Hans': '无法绘制此构件。请检查其尺寸。',
  },
  { text: 'Quitar foto', en: 'Remove photo', 'pt-BR': 'Remover foto', hi: 'तस्वीर हटाएँ', 'zh-Hans': '移除照片' },
  {
    text: 'Limpiar búsqueda',
    en: 'Clear search',
    'pt-BR': 'Limpar busca',
    hi: 'खोज साफ़ करें',
    'zh-Hans': '清除搜索',
  },
  {
    text: 'Si sales sin guardar, se perderá lo que cambiaste.',
    en: 'If you leave without saving, what you changed is lost.',
    'pt-BR': 'Se você sair sem salvar, o que você alterou será perdido.',
    hi: 'बिना सहेजे बाहर जाने पर आपके बदलाव खो जाएंगे.',
    'zh-Hans': '不保存就离开，您的更改将丢失。',
  },
];
