/*
 * Tries `uiText` in two languages, then searches the whole table for rows that could not be found
 * or would be translated twice.
 */
import { afterEach, expect, test } from 'vitest';
import { normalizeRuntimeText, setRuntimeLanguage } from './runtime';
import { RUNTIME_TRANSLATIONS } from './runtime-translations';
import { uiText } from './ui-text';

// The language is shared state, so a test that left it at 'en' would change the next one.
afterEach(() => setRuntimeLanguage('es'));

test('a piece of a sentence keeps the blank at its seam, layout around a text goes', () => {
  const laidOut = '\n              Producción ';
  // In Spanish the text comes back untouched, layout included.
  expect(uiText(laidOut)).toBe(laidOut);
  setRuntimeLanguage('en');
  expect(uiText('Producción')).toBe('Production');
  expect(uiText('  Producción\u00a0')).toBe(' Production ');
  // The line break marks the blanks as layout, so even the one at the end goes.
  expect(uiText(laidOut)).toBe('Production');
  // A text without a row keeps its double blank too.
  expect(uiText(' Serie  4600 ')).toBe(' Serie  4600 ');
  expect(uiText('  ')).toBe('  ');
});

// A text may pass through the translation several times, and of two rows that are filed alike only one is ever found.
test('rows are normalised, filed apart, and no translation is the text of another row', () => {
  const rows = new Set<string>();
  const faults: string[] = [];
  for (const { text } of RUNTIME_TRANSLATIONS) {
    if (text !== normalizeRuntimeText(text)) faults.push(`not normalised: ${text}`);
    if (rows.has(text)) faults.push(`twice: ${text}`);
    rows.add(text);
  }
  for (const { text, ...translations } of RUNTIME_TRANSLATIONS) {
    for (const [language, translation] of Object.entries(translations)) {
      if (!translation || translation !== normalizeRuntimeText(translation)) faults.push(`${language} of ${text}`);
      // 'Error' may stay 'Error' in its own row, but a translation equal to another row's text
      // would be translated again on a second pass.
      if (translation !== text && rows.has(translation)) faults.push(`${language} of ${text} is another row`);
    }
  }
  // Faults are collected first, so one run names them all.
  expect(faults).toEqual([]);
});
