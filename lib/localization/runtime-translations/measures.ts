/*
 * Translates the live drawing beside the measurements and the question asked when someone leaves a
 * quotation that is not saved.
 */
import type { RuntimeTranslationEntry } from './types';

/**
 * 'Diseño en vivo' and the longer texts that contain it are independent rows, since a text is
 * looked up whole and never put together from parts. The Chinese for 'ACTIVO' is the word for
 * 'live' that its drawing rows use too. The question on leaving spans several rows: a title, an
 * explanation and three answers, which are to save, to discard or to stay. The explanation must go
 * on saying that the current piece and the others of the quotation are lost. Its 'escritorio' is
 * the home screen in all four languages, not a desk. The order of the rows has no effect, as no
 * two share a text.
 */
export const measuresTranslations: RuntimeTranslationEntry[] = [
  { text: 'ACTIVO', en: 'ACTIVE', 'pt-BR': 'ATIVO', hi: 'सक्रिय', 'zh-Hans': '实时' },
  {
    text: 'Contraer diseño en vivo',
    en: 'Collapse live design',
    'pt-BR': 'Recolher desenho ao vivo',
    hi: 'लाइव डिज़ाइन समेटें',
    'zh-Hans': '收起实时设计图',
  },
  { text: 'Diseño en vivo', en: 'Live design', 'pt-BR': 'Desenho ao vivo', hi: 'लाइव डिज़ाइन', 'zh-Hans': '实时设计图' },
  {
    text: 'Diseño en vivo siempre visible',
    en: 'Live design, always visible',
    'pt-BR': 'Desenho ao vivo sempre visível',
    hi: 'लाइव डिज़ाइन हमेशा दिखता है',
    'zh-Hans': '实时设计图始终可见',
  },
  {
    text: 'Expandir diseño en vivo',
    en: 'Expand live design',
    'pt-BR': 'Expandir desenho ao vivo',
    hi: 'लाइव डिज़ाइन खोलें',
    'zh-Hans': '展开实时设计图',
  },
  {
    text: 'Guardar y salir',
    en: 'Save and leave',
    'pt-BR': 'Salvar e sair',
    hi: 'सहेजें और बाहर जाएं',
    'zh-Hans': '保存并退出',
  },
  {
    text: 'La pieza continúa actualizándose con cada selección.',
    en: 'The piece keeps updating with every choice.',
    'pt-BR': 'A peça continua sendo atualizada a cada escolha.',
    hi: 'हर चयन के साथ पीस अपडेट होता रहता है.',
    'zh-Hans': '每次选择后构件都会继续更新。',
  },
  {
    text: 'Puedes guardar el conjunto antes de volver al escritorio. Si sales sin guardar, se descartarán la pieza actual y las piezas acumuladas en esta cotización.',
    en: 'You can save everything before going back to the home screen. If you leave without saving, the current piece and the other pieces of this quotation will be discarded.',
    'pt-BR':
      'Você pode salvar o conjunto antes de voltar à tela inicial. Se sair sem salvar, a peça atual e as peças acumuladas neste orçamento serão descartadas.',
    hi: 'होम स्क्रीन पर लौटने से पहले आप सब कुछ सहेज सकते हैं. बिना सहेजे बाहर जाने पर इस कोटेशन का मौजूदा पीस और बाकी सभी पीस हटा दिए जाएंगे.',
    'zh-Hans': '返回主屏幕前可以先保存全部内容。如果不保存就退出，当前构件和本报价中的其他构件都将被丢弃。',
  },
  {
    text: 'Salir de la cotización',
    en: 'Leave the quotation',
    'pt-BR': 'Sair do orçamento',
    hi: 'कोटेशन से बाहर जाएं',
    'zh-Hans': '退出报价',
  },
  {
    text: 'Salir sin guardar',
    en: 'Leave without saving',
    'pt-BR': 'Sair sem salvar',
    hi: 'बिना सहेजे बाहर जाएं',
    'zh-Hans': '不保存并退出',
  },
  { text: 'Seguir aquí', en: 'Stay here', 'pt-BR': 'Continuar aqui', hi: 'यहीं रहें', 'zh-Hans': '留在此处' },
  {
    text: 'Termina de capturar la medida para actualizar la pieza.',
    en: 'Finish entering the measurement to update the piece.',
    'pt-BR': 'Termine de inserir a medida para atualizar a peça.',
    hi: 'पीस अपडेट करने के लिए माप पूरा दर्ज करें.',
    'zh-Hans': '请输完尺寸以更新构件。',
  },
];
