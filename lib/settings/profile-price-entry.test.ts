import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from './defaults';
import { PROFILE_CATEGORIES } from './profile-categories';
import { unpricedCosts, withoutSavedPrices, withTypedPrices, type TypedPrices } from './profile-price-entry';

const save = (id: string, typed: TypedPrices, latest = DEFAULT_SETTINGS) => {
  const category = PROFILE_CATEGORIES.find((each) => each.id === id);
  if (!category) throw new Error(id);
  return withTypedPrices(latest, category, typed);
};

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

test('a profile without a bar price costs what its category says, as in a quotation', () => {
  const settings = { ...DEFAULT_SETTINGS, precioAluminio2pulg: 81, precioAluminio3pulg: 111, precioAluminio4600: 121 };
  const costs = PROFILE_CATEGORIES.map((category) => [
    category.id,
    unpricedCosts(category, settings).map(({ price }) => price),
  ]);
  expect(Object.fromEntries(costs)).toMatchObject({
    aluminio_2pulg: [81],
    compuesto_2pulg: [81],
    fija_3pulg: [111],
    puerta_abatible: [111],
    fija_4600: [121],
    serie_80: [121],
    canceles_bano: [150, 300, 320],
  });
});
