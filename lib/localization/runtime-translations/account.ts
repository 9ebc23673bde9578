/*
 * Translates the texts around signing in, signing out and the state of the account.
 */
import type { RuntimeTranslationEntry } from './types';

/**
 * `text` is the key of a row: if the wording on the screen changes and this does not, the text is
 * no longer found and stays in Spanish. `OAuth` and the name in capitals are kept as they are in
 * all four languages.
 */
export const accountTranslations: RuntimeTranslationEntry[] = [
  { text: 'CUENTA', en: 'ACCOUNT', 'pt-BR': 'CONTA', hi: 'खाता', 'zh-Hans': '账户' },
  {
    text: 'Cerrar sesión de esta cuenta',
    en: 'Sign out of this account',
    'pt-BR': 'Sair desta conta',
    hi: 'इस खाते से साइन आउट करें',
    'zh-Hans': '退出此账户',
  },
  {
    text: 'Consultando cuenta…',
    en: 'Checking the account…',
    'pt-BR': 'Consultando a conta…',
    hi: 'खाता देखा जा रहा है…',
    'zh-Hans': '正在查询账户…',
  },
  {
    text: 'Cuenta verificada',
    en: 'Verified account',
    'pt-BR': 'Conta verificada',
    hi: 'सत्यापित खाता',
    'zh-Hans': '已验证的账户',
  },
  {
    text: 'Identidad OAuth verificada',
    en: 'Verified OAuth identity',
    'pt-BR': 'Identidade OAuth verificada',
    hi: 'सत्यापित OAuth पहचान',
    'zh-Hans': '已验证的 OAuth 身份',
  },
  {
    text: 'Tu cuenta TOLVARINESCA',
    en: 'Your TOLVARINESCA account',
    'pt-BR': 'Sua conta TOLVARINESCA',
    hi: 'आपका TOLVARINESCA खाता',
    'zh-Hans': '您的 TOLVARINESCA 账户',
  },
];
