declare global {
  /** Translates a literal Spanish text into the interface's language; installed before the first screen is drawn. */
  var __TOLVARINESCA_TRANSLATE_UI_TEXT__: ((text: string) => string) | undefined;
}

/**
 * A literal Spanish text in the interface's language, at the moment it is shown: `uiText('Guardar')`. Texts of constant
 * lists are getters, or they would keep the language of loading. Sentences with values are passed in pieces, blanks at
 * the seams included.
 */
export function uiText(text: string): string {
  return globalThis.__TOLVARINESCA_TRANSLATE_UI_TEXT__?.(text) ?? text;
}
