/*
 * Checks how typed prices turn into the price tables to save, and how unsaved text is carried from
 * one save or visit to the next. A save is computed from the latest settings plus the typed text,
 * so each test sets up stored prices that differ from the typed ones. The last test runs the real
 * aluminium calculation, so the cost shown for a profile without a bar price can't drift from what
 * is charged.
 */
import { expect, test } from 'vitest';
import { calcCostoAluminio } from '@/lib/engine/aluminum-cost';
import { cut } from '@/lib/engine/cuts/cut-line';
import type { LineId, ProductId, ProfileInches } from '@/lib/engine/types';
import { DEFAULT_SETTINGS } from './defaults';
import { PROFILE_CATEGORIES } from './profile-categories';
import {
  unpricedCosts,
  withLeftPrices,
  withoutSavedPrices,
  withTypedPrices,
  type TypedPrices,
} from './profile-price-entry';
import { STANDARD_BAR } from './profiles';

/**
 * Throws on an unknown id, so a mistyped category fails with that id instead of passing undefined
 * on.
 */
const categoryOf = (id: string) => {
  const category = PROFILE_CATEGORIES.find((each) => each.id === id);
  if (!category) throw new Error(id);
  return category;
};

const save = (id: string, typed: TypedPrices, latest = DEFAULT_SETTINGS) =>
  withTypedPrices(latest, categoryOf(id), typed);

// The stored nogal column and Antiguo row are dropped because rows and columns come from the
// defaults. The emptied Cerco price is read as 0, while natural, which has no typed text, keeps
// its stored 80.
test('a saved table has its own rows and columns only, with the latest price where nothing was typed', () => {
  const latest = {
    ...DEFAULT_SETTINGS,
    perfilesAluminio2pulg: { Riel: { blanco: 90, natural: 80, nogal: 5 }, Antiguo: { blanco: 1 } },
  };
  const saved = save('aluminio_2pulg', { Riel: { blanco: '1250.5' }, Cerco: { duro_e: '' } }, latest);
  const expected = {
    ...DEFAULT_SETTINGS.perfilesAluminio2pulg,
    Riel: { blanco: 1250.5, natural: 80, duro_e: 0, negro_brillante: 0 },
  };
  expect(saved).toEqual({ perfilesAluminio2pulg: expected });
});

test.each([
  ['puerta_abatible', 'perfilesAluminio3pulg'],
  ['aluminio_3pulg', 'perfilesPuertaAbatible'],
] as const)('the horizontals of %s are saved in %s too, which keeps its other prices', (id, other) => {
  // Intermedio is a row of both tables but not a shared horizontal, so its typed 3 must not
  // replace the 7 here. In Cabezal the saved row is spread over this one: blanco goes from 1 to
  // 250, and custom_azul survives because the saved row has no such column.
  const latest = {
    ...DEFAULT_SETTINGS,
    [other]: { ...DEFAULT_SETTINGS[other], Intermedio: { blanco: 7 }, Cabezal: { blanco: 1, custom_azul: 9 } },
  };
  const saved = save(id, { Cabezal: { blanco: '250' }, Intermedio: { blanco: '3' } }, latest)[other];
  expect(saved).toMatchObject({ Cabezal: { blanco: 250, natural: 0, custom_azul: 9 }, Intermedio: { blanco: 7 } });
});

test('a price typed again during the save waits for the next one', () => {
  const saved = { Riel: { blanco: '9', natural: '8' } };
  expect(withoutSavedPrices({ Riel: { blanco: '95', natural: '8' } }, saved)).toEqual({ Riel: { blanco: '95' } });
});

test('prices left unsaved come back under those typed since, but over none that the other category has saved', () => {
  const left = {
    typed: { Cabezal: { blanco: '500', natural: '400' }, Intermedio: { blanco: '90' } },
    before: DEFAULT_SETTINGS.perfilesPuertaAbatible,
  };
  // This save moves the door's Cabezal blanco away from its price in `before`, so the leftover 500
  // is dropped. Its natural price is unchanged, so 400 comes back.
  const { perfilesPuertaAbatible = {} } = save('aluminio_3pulg', { Cabezal: { blanco: '800' } });
  expect(withLeftPrices({ Intermedio: { blanco: '95' } }, left, perfilesPuertaAbatible)).toEqual({
    Cabezal: { natural: '400' },
    Intermedio: { blanco: '95' },
  });
});

test.each<[string, LineId, ProfileInches?, ProductId?]>([
  ['aluminio_2pulg', 'linea_nacional', '2_pulgadas'],
  ['compuesto_3pulg', 'linea_nacional', '3_pulgadas'],
  ['puerta_abatible', 'linea_nacional', '3_pulgadas', 'puerta_abatible'],
  ['fija_4600', 'serie_4600'],
  ['serie_80', 'serie_80'],
  ['canceles_bano', 'linea_nacional', '3_pulgadas', 'cancel_bano'],
])('a profile of %s without a bar price is said to cost what a quotation charges', (id, line, inches, product) => {
  // Three distinct metre prices make a category that picks the wrong one fail.
  const settings = { ...DEFAULT_SETTINGS, precioAluminio2pulg: 81, precioAluminio3pulg: 111, precioAluminio4600: 121 };
  const costs = unpricedCosts(categoryOf(id), settings);
  const charged = costs.map(({ per, profile = 'Cerco' }) => {
    // Lengths are in centimetres: 100 charges exactly one metre, and STANDARD_BAR one whole bar.
    const sold = cut(profile, per === 'metre' ? 100 : STANDARD_BAR, 1);
    return calcCostoAluminio([sold], settings, line, inches, 'blanco', product);
  });
  expect(costs.map(({ price }) => price)).toEqual(charged);
});
