/*
 * Translates buttons, notices and warnings that are not tied to one subject, such as quantities,
 * search, photos, saving and changes made in two tabs.
 */
import type { RuntimeTranslationEntry } from './types';

/**
 * The lookup gets only the text and not the screen, so 'Actualizar' reads the same wherever it
 * appears, and no other file may hold a second row for it. The long notice about another tab names
 * the action of that button: 'Si actualizas' has to keep the same verb as 'Actualizar' in each
 * language, or the reader cannot tell which button replaces the saved work. Long texts stay in one
 * string without line breaks, because the test demands that each text and translation is already
 * normalised.
 */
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
    text: 'Cambios en otra pestaña',
    en: 'Changes in another tab',
    'pt-BR': 'Alterações em outra aba',
    hi: 'दूसरे टैब में बदलाव',
    'zh-Hans': '其他标签页中的更改',
  },
  {
    text: 'Cambió en otra pestaña después de que se abrió aquí. Si actualizas, lo que ves aquí reemplaza lo que se guardó allá.',
    en: 'It was changed in another tab after it was opened here. If you update, what you see here replaces what was saved there.',
    'pt-BR':
      'Foi alterado em outra aba depois de ser aberto aqui. Se você atualizar, o que vê aqui substitui o que foi salvo lá.',
    hi: 'यहां खोले जाने के बाद इसे दूसरे टैब में बदला गया. अपडेट करने पर यहां जो दिख रहा है वह वहां सहेजे गए की जगह ले लेगा.',
    'zh-Hans': '在此处打开后，它在其他标签页中被更改。如果更新，此处显示的内容将替换在那里保存的内容。',
  },
  {
    text: 'Disminuir cantidad',
    en: 'Decrease quantity',
    'pt-BR': 'Diminuir quantidade',
    hi: 'मात्रा घटाएं',
    'zh-Hans': '减少数量',
  },
  {
    text: 'Solo cuentan enteros.',
    en: 'Only whole numbers count.',
    'pt-BR': 'Só contam números inteiros.',
    hi: 'केवल पूर्ण संख्याएं गिनी जाती हैं.',
    'zh-Hans': '只计整数。',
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
