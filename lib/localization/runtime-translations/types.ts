import type { AppLanguage } from '../types';

/** A literal Spanish text of a screen, with its blanks normalised, and what it says in the other languages. */
export interface RuntimeTranslationEntry extends Record<Exclude<AppLanguage, 'es'>, string> {
  text: string;
}
