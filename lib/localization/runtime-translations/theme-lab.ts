/*
 * Translates the screen that previews the theme's colours, whose source texts are written in
 * English.
 */
import type { RuntimeTranslationEntry } from './types';

/**
 * `text` holds what the screen contains, here English, so the `en` column repeats it. The test
 * allows this because a translation may equal the text of its own row. There is no column for
 * Spanish, since the type leaves that language out. 'Buttons and badges driven by global' is
 * continued by another text, which is why three of the translations end in a colon. `useColors` is
 * a name in code and stays untranslated.
 */
export const themeLabTranslations: RuntimeTranslationEntry[] = [
  {
    text: 'Applies to the global theme: styling classes and useColors palettes',
    en: 'Applies to the global theme: styling classes and useColors palettes',
    'pt-BR': 'Vale para o tema global: classes de estilo e paletas de useColors',
    hi: 'पूरी थीम पर लागू: स्टाइल क्लास और useColors पैलेट',
    'zh-Hans': '应用于全局主题：样式类和 useColors 调色板',
  },
  {
    text: 'Buttons and badges driven by global',
    en: 'Buttons and badges driven by global',
    'pt-BR': 'Botões e selos seguem o tema global:',
    hi: 'बटन और बैज ग्लोबल थीम के अनुसार:',
    'zh-Hans': '按钮和徽章遵循全局主题：',
  },
  { text: 'Error', en: 'Error', 'pt-BR': 'Erro', hi: 'त्रुटि', 'zh-Hans': '错误' },
  { text: 'Last action:', en: 'Last action:', 'pt-BR': 'Última ação:', hi: 'पिछली कार्रवाई:', 'zh-Hans': '上次操作：' },
  { text: 'Light preview', en: 'Light preview', 'pt-BR': 'Prévia clara', hi: 'लाइट प्रीव्यू', 'zh-Hans': '浅色预览' },
  {
    text: 'Live values for the selected scheme',
    en: 'Live values for the selected scheme',
    'pt-BR': 'Valores atuais do esquema selecionado',
    hi: 'चुनी गई स्कीम के मौजूदा मान',
    'zh-Hans': '所选配色方案的当前值',
  },
  {
    text: 'Palette values',
    en: 'Palette values',
    'pt-BR': 'Valores da paleta',
    hi: 'पैलेट के मान',
    'zh-Hans': '调色板数值',
  },
  {
    text: 'Theme tokens as styling classes',
    en: 'Theme tokens as styling classes',
    'pt-BR': 'Cores do tema como classes de estilo',
    hi: 'स्टाइल क्लास के रूप में थीम टोकन',
    'zh-Hans': '作为样式类的主题颜色',
  },
];
