import { RUNTIME_TRANSLATIONS } from './runtime-translations';
import type { AppLanguage } from './types';

const entries = new Map(RUNTIME_TRANSLATIONS.map((entry) => [normalizeRuntimeText(entry.text), entry]));
let runtimeLanguage: AppLanguage = 'es';

/** Set by the localization provider at each of its renders, before its children draw. */
export function setRuntimeLanguage(language: AppLanguage): void {
  runtimeLanguage = language;
}

/** One blank for each run of white space, none at the ends: how texts are filed and found. */
export function normalizeRuntimeText(text: string): string {
  return text.replace(/\s+/g, ' ').trim();
}

/** A literal Spanish text in the interface's language; a text without translation comes back as it is. */
export const translateRuntimeText = (text: string): string => runtimeTextIn(runtimeLanguage, text);

export function runtimeTextIn(language: AppLanguage, text: string): string {
  if (language === 'es') return text;
  const entry = entries.get(normalizeRuntimeText(text));
  const translation = entry?.[language];
  return translation ? keepSeams(text, translation) : text;
}

/** Sentences around a value are joined from pieces: the blank that a piece had at an end stays. */
function keepSeams(text: string, translation: string): string {
  // A line feed is the layout of the source around the text, not a seam.
  if (text.includes('\n')) return translation;
  return (/^\s/.test(text) ? ' ' : '') + translation + (/\s$/.test(text) ? ' ' : '');
}

globalThis.__TOLVARINESCA_TRANSLATE_UI_TEXT__ = translateRuntimeText;
