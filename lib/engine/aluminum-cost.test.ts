import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import type { AppSettings, ProfilePriceTableKey } from '@/lib/settings/types';
import { calcCostoAluminio, mapCutProfileToTableProfile } from './aluminum-cost';
import { calcCostoPlasticoBano } from './bath-cost';
import { calcCortesBano } from './bath-cuts';
import { calcCostoColor } from './color-cost';
import { cut } from './cut-line';

const withPrice = (table: ProfilePriceTableKey, profile: string, finish: string, price: number): AppSettings => ({
  ...DEFAULT_SETTINGS,
  [table]: { ...DEFAULT_SETTINGS[table], [profile]: { ...DEFAULT_SETTINGS[table][profile], [finish]: price } },
});

// A special text must win over the general one that it contains.
test.each([
  ['Cerco', 'Cerco'],
  ['Cerco chapa', 'Cerco Chapa'],
  ['Cerco OXXO corredizo', 'Cerco'],
  ['Riel superior', 'Riel Superior'],
  ['Chambrana vertical', 'Chambrana'],
  ['Tapa chambrana (fijo sup.)', 'Tapa Chambrana'],
  ['Tapa hoja central', 'Hoja Central'],
  ['Moldura unión (fijo inf.)', 'Moldura Unión'],
  ['Perfil unión', 'Unión 4 hojas'],
  ['Zoclo inferior', 'Zoclo Inferior'],
  ['Zoclo-Cabezal', 'Zoclo-Cabezal'],
  ['Marco perimetral 3 vías vertical', 'Marco Perimetral 3 Vías'],
  ['Hoja Perimetral Ajunquillable', 'Hoja Perimetral'],
  ['Junquillo vertical (fijo sup.)', 'Junquillo'],
  ['Pilastra ventana horizontal · Marco interno 1', 'Pilastra Ventana'],
  ['Resercado horizontal (hoja 1)', 'Recercado'],
  ['Solera', 'Solera'],
])('%s is priced as %s', (label, profile) => {
  expect(mapCutProfileToTableProfile(label)).toBe(profile);
});

test('without prices in its table a line costs by the metre, with one the others still do', () => {
  const cuts = [cut('Riel', 305, 1), cut('Chambrana vertical', 100, 2)];
  expect(calcCostoAluminio(cuts, DEFAULT_SETTINGS, 'linea_nacional', '2_pulgadas')).toBe(404);
  const priced = withPrice('perfilesAluminio2pulg', 'Riel', 'blanco', 500);
  expect(calcCostoAluminio(cuts, priced, 'linea_nacional', '2_pulgadas')).toBe(250 + 160);
  expect(calcCostoAluminio(cuts, priced, 'linea_nacional', '2_pulgadas', 'natural')).toBe(404);
  const whiteRail = cuts.map((line) => ({ ...line, colorAluminio: 'blanco' }));
  expect(calcCostoAluminio(whiteRail, priced, 'linea_nacional', '2_pulgadas', 'natural')).toBe(410);
});

test.each([
  ['perfilesSerie4600', 'serie_4600', 'Tapa Central', 'Tapa hoja central'],
  ['perfilesSerie4600', 'serie_4600', 'Unión 4 Hojas', 'Perfil unión'],
  ['perfilesSerie8500', 'serie_8500', 'Hoja Perimetral Ajunquillable', 'Hoja Perimetral Ajunquillable vertical'],
] as const)('%s: the price of "%s %s" is that of the cut "%s"', (table, line, row, label) => {
  expect(calcCostoAluminio([cut(label, 610, 1)], withPrice(table, row, 'blanco', 777), line)).toBe(777);
});

test('bath profiles have prices of their own, and the plastic sheets are no profiles', () => {
  const cuts = calcCortesBano(120, 180, 'fijo_corredizo');
  const rail = 1.195 * 150;
  const frames = ((176.5 * 2 + 175.5 * 2 + 62 * 4) / 610) * 320;
  const guides = ((177.2 * 2 + 119.2) / 610) * 300;
  const cost = (settings: AppSettings) =>
    calcCostoAluminio(cuts, settings, 'linea_nacional', '3_pulgadas', 'blanco', 'cancel_bano');
  expect(cost(DEFAULT_SETTINGS)).toBeCloseTo(rail + frames + guides, 2);
  const priced = withPrice('perfilesCancelesBano', 'Guía', 'blanco', 610);
  expect(cost(priced)).toBeCloseTo(rail + frames + 177.2 * 2 + 119.2, 2);
});

test.each([
  [120, 700],
  [137, 780],
  [250, 1300],
])('a bath enclosure %d cm wide takes plastic for %d', (width, price) => {
  expect(calcCostoPlasticoBano(width, DEFAULT_SETTINGS)).toBe(price);
});

test("a finish costs by the metre, the grid's own instead of the piece's; added finishes and plastic cost nothing", () => {
  const cuts = [
    cut('Riel', 100, 2),
    { ...cut('Barrotillo', 100, 1), colorAluminio: 'nogal' },
    cut('Plástico ancho', 55, 2),
  ];
  expect(calcCostoColor(cuts, 'duro_e', DEFAULT_SETTINGS)).toBe(85);
  expect(calcCostoColor(cuts, 'custom_rojo', DEFAULT_SETTINGS)).toBe(35);
});
