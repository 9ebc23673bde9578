/*
 * Checks what the aluminium, plastic and finish of a piece cost, and which price rows are reported
 * as lacking. Most cases start from the default settings, whose price tables are empty, and fill
 * in a single price, so the result shows whether a cut was charged by its row or by the metre.
 * Cuts are in centimetres and table prices are for a whole bar of 610 cm, which is why lengths
 * such as 305 and 610 recur.
 */
import { expect, test } from 'vitest';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { recordOf } from '@/lib/records/record-of';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { PROFILE_PRICE_TABLE_KEYS } from '@/lib/settings/record-keys';
import type { AppSettings, ProfilePriceTableKey } from '@/lib/settings/types';
import { calcCostoAluminio, mapCutProfileToTableProfile, profilesWithoutPrice } from './aluminum-cost';
import { calcCostoPlasticoBano } from './bath-cost';
import { calcCortesBano } from './cuts/bath-cuts';
import { calcCostoColor } from './color-cost';
import { cut } from './cuts/cut-line';
import { calcProductCuts } from './cuts/product-cuts';
import { withGridCuts } from './grid/product-grid-cuts';
import type { PieceBasics, PieceOptions } from './piece-choices';
import type { CutLine, LineId, ProductId } from './types';

/**
 * Copies the settings, the table and the row before setting the price, so the shared defaults stay
 * as they are for the other tests. The row keeps its other finishes, which matters because a
 * finish with price 0 is treated differently from one that is absent.
 */
const withPrice = (table: ProfilePriceTableKey, profile: string, finish: string, price: number): AppSettings => ({
  ...DEFAULT_SETTINGS,
  [table]: { ...DEFAULT_SETTINGS[table], [profile]: { ...DEFAULT_SETTINGS[table][profile], [finish]: price } },
});

/** A price for every row of every table, and none by the metre. */
const EVERY_ROW_PRICED: AppSettings = {
  ...DEFAULT_SETTINGS,
  ...recordOf(PROFILE_PRICE_TABLE_KEYS, (key) => recordOf(Object.keys(DEFAULT_SETTINGS[key]), () => ({ blanco: 610 }))),
  precioAluminio2pulg: 0,
  precioAluminio3pulg: 0,
  precioAluminio4600: 0,
  precioRielBano: 0,
  precioSemilujoBano: 0,
  precioGuiaBano: 0,
};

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
  // The first rule that matches decides, so this also guards the order of the rules: "Tapa
  // chambrana" contains "chambrana" and would otherwise take the plain profile's price.
  expect(mapCutProfileToTableProfile(label)).toBe(profile);
});

test('without prices in its table a line costs by the metre, with one the others still do', () => {
  const cuts = [cut('Riel', 305, 1), cut('Chambrana vertical', 100, 2)];
  // Nothing in the table is priced, so all 305 + 2 × 100 = 505 cm go by the metre: 5.05 × 80 =
  // 404.
  expect(calcCostoAluminio(cuts, DEFAULT_SETTINGS, 'linea_nacional', '2_pulgadas')).toBe(404);
  const priced = withPrice('perfilesAluminio2pulg', 'Riel', 'blanco', 500);
  // The rail is half a bar, 305 / 610 × 500 = 250, and the 2 m of chambrana without a price stay
  // at 80 a metre.
  expect(calcCostoAluminio(cuts, priced, 'linea_nacional', '2_pulgadas')).toBe(250 + 160);
  // The natural column exists with 0, which does not fall back to white, so the rail returns to
  // the metre price.
  expect(calcCostoAluminio(cuts, priced, 'linea_nacional', '2_pulgadas', 'natural')).toBe(404);
  const whiteRail = cuts.map((line) => ({ ...line, colorAluminio: 'blanco' }));
  // A finish on the cut itself goes before the piece's, so the rail finds its white price though
  // the piece is natural.
  expect(calcCostoAluminio(whiteRail, priced, 'linea_nacional', '2_pulgadas', 'natural')).toBe(410);
  // The table has no column for walnut.
  expect(calcCostoAluminio(cuts, priced, 'linea_nacional', '2_pulgadas', 'nogal')).toBe(410);
});

test.each<[ProfilePriceTableKey, LineId, string, string, ProductId?]>([
  ['perfilesAluminio3pulg', 'linea_nacional', 'Bolsa', 'Bolsa vertical (fijo lat.)', 'puerta_abatible'],
  ['perfilesPuertaAbatible', 'linea_nacional', 'Intermedio', 'Intermedio horizontal', 'puerta_abatible'],
  ['perfilesSerie4600', 'serie_4600', 'Tapa Central', 'Tapa hoja central'],
  ['perfilesSerie4600', 'serie_4600', 'Unión 4 Hojas', 'Perfil unión'],
  ['perfilesSerie8500', 'serie_8500', 'Hoja Perimetral Ajunquillable', 'Hoja Perimetral Ajunquillable vertical'],
])('%s: the price of "%s %s" is that of the cut "%s"', (table, line, row, label, product) => {
  const settings = withPrice(table, row, 'blanco', 777);
  // One cut of exactly a bar's length costs the bar's full price, so 777 appears only if the label
  // reached the intended row. The metre price would give another figure.
  expect(calcCostoAluminio([cut(label, 610, 1)], settings, line, undefined, 'blanco', product)).toBe(777);
});

test('the rows of the price table that lack the price of a cut are named once, as long as others have theirs', () => {
  // Lays the given choices over a default piece, so each case states only what it changes.
  const missingIn = (settings: AppSettings, cuts: CutLine[], piece: Partial<PieceBasics & PieceOptions> = {}) =>
    profilesWithoutPrice(cuts, { ...createDefaultQuoteState(), ...piece }, settings);
  const window = [cut('Riel', 200, 1), cut('Chambrana vertical', 150, 2), cut('Chambrana horizontal', 200, 1)];
  const ofThreeInches = { pulgadas: '3_pulgadas', colorAluminio: 'nogal' } as const;
  const priced = withPrice('perfilesAluminio3pulg', 'Riel', 'nogal', 1250);
  // A table without a single price means that the workshop charges by the metre, so nothing is
  // reported.
  expect(missingIn(DEFAULT_SETTINGS, window, ofThreeInches)).toEqual([]);
  // Both chambrana cuts lead to the same row, which is therefore named once.
  expect(missingIn(priced, window, ofThreeInches)).toEqual(['Chambrana']);
  // The rail has a price in walnut only, and white does not borrow from another finish.
  expect(missingIn(priced, window, { ...ofThreeInches, colorAluminio: 'blanco' })).toEqual(['Riel', 'Chambrana']);
  // Of these the first has a table of its own, and the second is no profile.
  const others = [{ ...cut('Junquillo', 40, 4), sourceProfileCategory: 'serie_1400' as const }, cut('Plástico', 70, 2)];
  expect(missingIn(priced, others, ofThreeInches)).toEqual([]);
  // A custom line has no table here, so there are no rows to name.
  expect(missingIn(priced, window, { producto: 'custom_line', linea: 'linea_personalizada' })).toEqual([]);
  const series = withPrice('perfilesSerie4600', 'Junquillo', 'blanco', 300);
  // The label maps to "Hoja Central", which this table keeps as "Tapa Central"; the answer is the
  // name under which the price can be entered.
  expect(missingIn(series, [cut('Tapa hoja central', 110, 1)], { linea: 'serie_4600' })).toEqual(['Tapa Central']);
});

// A cut whose profile has no row is charged by the metre, whatever the workshop filled in.
test.each<[LineId, ProductId[]]>([
  ['linea_nacional', ['ventana_corrediza', 'ventana_fija', 'puerta_abatible', 'cancel_bano']],
  ['serie_4600', ['ventana_corrediza', 'ventana_fija']],
  ['serie_3500', ['corrediza_3500', 'fijo_tubular_3500']],
  ['serie_1400', ['ventana_abatible_1400', 'ventana_2hojas_1400', 'puerta_2hojas_1400', 'puerta_monumental_1400']],
  ['serie_4000', ['ventana_2hojas_4000', 'puerta_1hoja_4000', 'puerta_2hojas_4000']],
  ['serie_8500', ['corrediza_8500']],
  ['serie_50', ['puerta_2hojas_serie50']],
  ['serie_80', ['corrediza_serie80']],
])('every profile of %s has a row in its price table', (linea, products) => {
  const grid = { intermediosH: 1, intermediosV: 1, firstType: 'H' } as const;
  const withoutRow = products.flatMap((producto) =>
    [2, 3, 4].flatMap((hojas) => {
      const piece = { ...createDefaultQuoteState(), linea, producto, hojas, ancho: 300, alto: 200, gridConfig: grid };
      // Each cut is priced alone so that a failure names its profile. At 610 a bar, a cut of 200
      // cm costs 200 when it has a row; without one it falls to the metre price, which is 0 here.
      return withGridCuts(calcProductCuts(piece), piece)
        .filter((line) => calcCostoAluminio([line], EVERY_ROW_PRICED, linea, piece.pulgadas, 'blanco', producto) === 0)
        .map(({ perfil }) => perfil);
    }),
  );
  expect(withoutRow).toEqual([]);
});

test('bath profiles have prices of their own, and the plastic sheets are no profiles', () => {
  const cuts = calcCortesBano(120, 180, 'fijo_corredizo');
  // The rail goes by the metre, while frames and guides take their share of a 610 cm bar: 179.25 +
  // 499.41 + 232.92 = 911.58.
  const rail = 1.195 * 150;
  const frames = ((176.5 * 2 + 175.5 * 2 + 62 * 4) / 610) * 320;
  const guides = ((177.2 * 2 + 119.2) / 610) * 300;
  const cost = (settings: AppSettings) =>
    calcCostoAluminio(cuts, settings, 'linea_nacional', '3_pulgadas', 'blanco', 'cancel_bano');
  expect(cost(DEFAULT_SETTINGS)).toBeCloseTo(rail + frames + guides, 2);
  const priced = withPrice('perfilesCancelesBano', 'Guía', 'blanco', 610);
  // Only the guides change, to 473.6 cm at 1 per cm; the other cuts keep their bath prices instead
  // of the general metre price.
  expect(cost(priced)).toBeCloseTo(rail + frames + 177.2 * 2 + 119.2, 2);
});

test.each([
  [120, 700],
  [137, 780],
  [250, 1300],
])('a bath enclosure %d cm wide takes plastic for %d', (width, price) => {
  // The price does not follow the width in proportion: 250 cm is more than twice 120 cm, yet 1300
  // is less than twice 700.
  expect(calcCostoPlasticoBano(width, DEFAULT_SETTINGS)).toBe(price);
});

test("a finish costs by the metre, the grid's own instead of the piece's; added finishes and plastic cost nothing", () => {
  const cuts = [
    cut('Riel', 100, 2),
    { ...cut('Barrotillo', 100, 1), colorAluminio: 'nogal' },
    cut('Plástico ancho', 55, 2),
  ];
  // The rail's 2 m cost 50 and the walnut metre of the grid 35. Counting the plastic would add
  // another 1.1 m.
  expect(calcCostoColor(cuts, 'duro_e', DEFAULT_SETTINGS)).toBe(85);
  // The added finish makes the rail free, but the grid keeps its own walnut charge of 35.
  expect(calcCostoColor(cuts, 'custom_rojo', DEFAULT_SETTINGS)).toBe(35);
});
