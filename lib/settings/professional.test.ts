/*
 * Checks how odd stored values turn into cut adjustments, which keys a record keeps and what
 * restoring a section touches. The active adjustments are shared by the whole module, so they are
 * reset after each test.
 */
import { afterEach, expect, test } from 'vitest';
import {
  getProfessionalValue,
  normalizeProfessionalSettings,
  resetActiveProfessionalSettings,
  restoreProfessionalSection,
  setActiveProfessionalSettings,
} from './professional';
import { PROFESSIONAL_DEFAULTS } from './professional-defaults';

afterEach(resetActiveProfessionalSettings);

// An emptied field means that nothing is taken off; what is no measure leaves the default of 10.7 cm.
test.each([
  [12.5, 12.5],
  [' 7.5 ', 7.5],
  ['', 0],
  [null, 0],
  [-3, 10.7],
  ['abc', 10.7],
  [Infinity, 10.7],
  [[4], 10.7],
])('%j cuts as %d cm', (stored, centimetres) => {
  setActiveProfessionalSettings({ 's4600.vidrio_alto': stored });
  expect(getProfessionalValue('s4600.vidrio_alto')).toBe(centimetres);
});

test('a record holds the known adjustments and nothing else', () => {
  expect(normalizeProfessionalSettings('x')).toEqual(PROFESSIONAL_DEFAULTS);
  expect(normalizeProfessionalSettings({ 'n9.riel': 3 })).toEqual(PROFESSIONAL_DEFAULTS);
});

test('restoring a section restores what it shares with another and leaves the rest', () => {
  // The first key stands in both window sections of series 1400, the second only in the one for a
  // single sash, which isn't restored here.
  const edited = { 's1400.v_recercado': 1, 's1400.v1_hoja_h': 2 };
  expect(restoreProfessionalSection(edited, 'serie_1400_ventana_2')).toMatchObject({
    's1400.v_recercado': 10.8,
    's1400.v1_hoja_h': 2,
  });
  // An unknown section has no fields to restore.
  expect(restoreProfessionalSection(edited, 'otra')).toEqual(edited);
});
