/*
 * Checks how a catalog text is found and filled, and holds every catalog's placeholders against
 * the Spanish ones.
 */
import { expect, test } from 'vitest';
import { esCatalog } from './catalogs/es';
import { isAppLanguage, SUPPORTED_LANGUAGES, translate } from './translator';

test('placeholders take their parameters letter for letter and stay visible without them', () => {
  expect(translate('es', 'custom.stepProgress', { current: 0, total: 7 })).toBe('Paso 0 de 7');
  // The text is searched only once, so braces that arrive inside a parameter are not filled in
  // their turn.
  expect(translate('es', 'custom.stepProgress', { current: '{{total}}' })).toBe('Paso {{total}} de {{total}}');
  expect(translate('es', 'custom.stepProgress')).toBe('Paso {{current}} de {{total}}');
});

test('an unknown language speaks Spanish, an unknown key stands for itself', () => {
  expect(translate('fr', 'common.save')).toBe('Guardar');
  expect(translate('en', 'no.such {{key}}', { key: 1 })).toBe('no.such 1');
  // Both words are names that plain objects inherit; here they must miss, so the key comes back.
  expect(translate('constructor', 'toString')).toBe('toString');
  expect([isAppLanguage('pt-BR'), isAppLanguage('pt-br'), isAppLanguage(null)]).toEqual([true, false, false]);
});

test('a text has the same placeholders in every language', () => {
  // Sorted, because word order differs between languages; a placeholder used twice must still
  // appear twice.
  const placeholders = (text: string) => (text.match(/\{\{\w+\}\}/g) ?? []).sort().join();
  const differing = Object.entries(esCatalog).flatMap(([key, spanish]) =>
    SUPPORTED_LANGUAGES.filter((language) => placeholders(translate(language, key)) !== placeholders(spanish)).map(
      (language) => `${language} ${key}`,
    ),
  );
  expect(differing).toEqual([]);
});
