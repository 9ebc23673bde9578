/*
 * Checks how cuts become bars, from a bare list of lengths up to the pieces of a whole quotation.
 * The first tests pin the packing itself, with remnants worked out by hand and against
 * `plainBars`; later ones check which cuts may share a bar, which depends on profile, finish and
 * line. The expected numbers rest on 605 usable cm, 610 of the bar less 5 of head trim, with 0.3
 * more taken by every cut. The helpers `cut` and `piece` supply defaults, so a test spells out
 * little beyond what it is about.
 */
import { expect, test } from 'vitest';
import { plainBars } from '@/bench/reference/plain-bars';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { optimizarBarras, optimizarCortesPorPerfil, optimizarCortesQuote } from './bars';
import { createEmptyDoorAccessories } from '../door-accessories';
import { calcCostoJunquilloProyecto } from './glazing-bead-cost';
import { deriveOptimizerInsights } from './optimizer-insights';
import { optimizarBarrasProyecto, type ProjectBarPiece } from './project-bars';
import type { CutLine } from '../types';

// In the first row two cuts of 300 take 300.3 each and leave 4.4, so 250 and 100 open a second
// bar: 605 - 250.3 - 100.3 = 254.4. The waste of 258.8 cm is priced before its metres are rounded
// to 2.59: 2.588 × 80 = 207.04. The negative remnant of the 700 carries into the totals. 302.3 and
// 302.1 with their two kerfs fill 605 exactly, which needs the tolerance.
test.each([
  [[300, 300, 250, 100], [4.4, 254.4], { totalUtilizado: 9.5, totalDesperdicio: 2.59, costoDesperdicio: 207.04 }],
  [[700], [-95.3], { totalUtilizado: 7, totalDesperdicio: -0.95, costoDesperdicio: -76.24 }],
  [[302.3, 302.1], [0], { totalUtilizado: 6.04, totalDesperdicio: 0, costoDesperdicio: 0 }],
  [[604.7], [0], { totalUtilizado: 6.05, totalDesperdicio: 0, costoDesperdicio: 0 }],
  [[0, -5, NaN, Infinity, 100], [504.7], { totalUtilizado: 1, totalDesperdicio: 5.05, costoDesperdicio: 403.76 }],
  [[], [], { totalUtilizado: 0, totalDesperdicio: 0, costoDesperdicio: 0 }],
])('%j cm leave %j', (cuts, remnants, totals) => {
  const result = optimizarBarras(cuts);
  expect(result.barras.map(({ sobrante }) => sobrante)).toEqual(remnants);
  expect(result).toMatchObject({ ...totals, totalBarras: remnants.length });
});

test('gives the bars of the plain rule, also for many equal cuts and for lengths with odd decimals', () => {
  let seed = 7;
  const random = (below: number) => {
    // A fixed seed gives the same cuts on every run, so a failure can be repeated. The product
    // stays far below 2^53, so the remainder is exact.
    seed = (seed * 48_271) % 2_147_483_647;
    return seed % below;
  };
  for (let round = 0; round < 300; round += 1) {
    // Lengths run from 1 to just under 641 cm, so some are longer than the usable 605. Dividing by
    // 1001 gives decimals that don't end, which puts the rounding after every cut to the test.
    const lengths = Array.from({ length: 1 + random(12) }, () => 1 + random(640_000) / (round % 2 === 0 ? 1000 : 1001));
    // Up to 149 cuts drawn from at most 12 lengths repeat often, which exercises the inner loop
    // that places equal cuts without a new search.
    const cuts = Array.from({ length: random(150) }, () => lengths[random(lengths.length)] ?? 0);
    expect(optimizarBarras(cuts).barras).toEqual(plainBars(cuts));
  }
});

test('tells purchased, used and reusable metres of a set of bars apart', () => {
  // Two bars of 610 make 12.2 m, of which 950 cm are cuts: 950 / 1220 = 77.9 %. The trim is 2 × 5
  // cm and the saw takes 4 × 0.3 cm, both given in metres. The remnants lie on either side of the
  // 30 passed in.
  expect(deriveOptimizerInsights(optimizarBarras([300, 300, 250, 100]), 610, 5, 30, 100)).toMatchObject({
    totalPurchased: 12.2,
    efficiencyPercent: 77.9,
    headTrimLoss: 0.1,
    cutLoss: 0.012,
    reusableRemnants: [{ barIndex: 2, lengthCm: 254.4 }],
    wasteRemnants: [{ barIndex: 1, lengthCm: 4.4 }],
    reusableValue: 254.4,
    realWasteCost: 4.4,
    totalPurchasedCost: 1220,
  });
});

const cut = (perfil: string, medida: number, cantidad: number, more?: Partial<CutLine>): CutLine => ({
  perfil,
  medida,
  cantidad,
  ...more,
});

test('a piece shares bars within a profile, and sheets, counts and empty lengths take none', () => {
  const cortes = [
    cut('Riel', 300, 1),
    cut('Cerco corredizo', 100, 2),
    cut('Cerco fijo', 100, 1),
    cut('Plástico fijo (alto)', 100, 1),
    cut('Junquillo cuadrícula (hoja 1)', 0, 4, { presentacion: 'solo_cantidad' }),
    cut('Traslape fijo', 0, 2),
    cut('Batiente', 100, 0),
  ];
  // Both kinds of Cerco map to one profile and so share a bar. The last four lines fail one
  // condition or another of `isBarCut`.
  const byProfile = optimizarCortesPorPerfil(cortes);
  expect(byProfile.porPerfil.map(({ perfil, optimizer }) => [perfil, optimizer.barras[0]?.cortes])).toEqual([
    ['Riel', [300]],
    ['Cerco', [100, 100, 100]],
  ]);
  expect(byProfile).toMatchObject({ totalBarras: 2, totalUtilizado: 6 });
  // Pooled without regard to profile, 300 + 3 × 100 and four kerfs need 601.2 of 605, so one bar
  // is enough.
  expect(optimizarCortesQuote(cortes).totalBarras).toBe(1);
});

// All three cuts would fit one bar, 500 cm and 0.9 for the saw, so the second bar comes from
// keeping the two labels apart.
test('profiles that the workshop named itself share no bar because their names recall the same national one', () => {
  const cortes = [cut('Marco: Riel lateral', 150, 2), cut('Marco: Riel inferior', 200, 1)];
  const profiles = cortes.map(({ perfil }) => perfil);
  expect(optimizarCortesPorPerfil(cortes).porPerfil.map(({ perfil }) => perfil)).toEqual(profiles);
  expect(optimizarBarrasProyecto([piece({ linea: 'linea_personalizada', cortes })]).totalBarras).toBe(2);
});

test('no bar gives cuts in two finishes', () => {
  const beads = [cut('Junquillo', 100, 1), cut('Junquillo', 90, 1, { colorAluminio: 'natural' })];
  const nutBeads = [cut('Junquillo', 30, 4, { colorAluminio: 'nogal' })];
  // A line without a finish takes that of the piece, so it joins the line that names `natural`
  // itself. Only the group whose finish differs carries a `color`.
  expect(optimizarCortesPorPerfil([...beads, ...nutBeads], 'natural').porPerfil).toMatchObject([
    { perfil: 'Junquillo', optimizer: { barras: [{ cortes: [100, 90] }] } },
    { perfil: 'Junquillo', color: 'nogal', optimizer: { barras: [{ cortes: [30, 30, 30, 30] }] } },
  ]);
});

const piece = (more: Partial<ProjectBarPiece>): ProjectBarPiece => ({
  cortes: [],
  linea: 'linea_nacional',
  pulgadas: '3_pulgadas',
  producto: 'ventana_corrediza',
  color: 'natural',
  cantidad: 1,
  ...more,
});

test('the pieces of a quotation share bars of one line and finish; door accessories are bought once for a line', () => {
  const doorAccessories = createEmptyDoorAccessories();
  doorAccessories.solera = { ...doorAccessories.solera, enabled: true, barQuantity: 2, unitPricePerBar: 350 };
  // `cantidad` repeats the cuts of a piece, so two windows give Riel 100 twice. The groups are
  // expected by line and then profile, not in the order of the pieces, while the cuts within a
  // group keep that order.
  const result = optimizarBarrasProyecto([
    piece({
      cortes: [cut('Riel', 100, 1), cut('Intermedio horizontal', 50, 1, { colorAluminio: 'nogal' })],
      cantidad: 2,
    }),
    piece({ cortes: [cut('Riel', 200, 1)], doorAccessories }),
    piece({ cortes: [cut('Batiente', 200, 1)], producto: 'puerta_abatible', cantidad: 3, doorAccessories }),
    piece({ cortes: [cut('Riel', 100, 1)], pulgadas: '2_pulgadas' }),
  ]);
  expect(result.grupos.map(({ linea, perfil, color, cortes }) => [linea, perfil, color, cortes])).toEqual([
    ['2 Pulgadas', 'Riel', 'natural', [100]],
    ['3 Pulgadas', 'Intermedio', 'nogal', [50, 50]],
    ['3 Pulgadas', 'Riel', 'natural', [100, 100, 200]],
    ['Puerta Abatible', 'Batiente', 'natural', [200, 200, 200]],
  ]);
  // Neither the three doors nor the window that holds the same accessories raises the purchase: 2
  // × 350 = 700.
  expect(result.manualGroups).toMatchObject([{ linea: 'Puerta Abatible', cantidadBarras: 2, costoTotal: 700 }]);
  // Each of the four groups fits one bar, the tightest being 3 × 200.3 = 600.9 of 605; the two
  // bars of accessories make six.
  expect(result.totalBarras).toBe(6);
});

test.each([
  [
    'serie_4000',
    [
      ['Serie 1400', [30, 30]],
      ['Serie 4000', [66.2]],
    ],
  ],
  ['serie_1400', [['Serie 1400', [66.2, 30, 30]]]],
] as const)('the frame of a light in a door of %s is cut from bars of its own line', (linea, bars) => {
  const sourceProfileCategory = 'serie_1400';
  const cortes = [
    cut('Barrotillo horizontal (hoja 1)', 66.2, 1),
    cut('Barrotillo horizontal · Marco interno 1', 30, 2, { sourceProfileCategory }),
  ];
  const { grupos } = optimizarBarrasProyecto([piece({ producto: 'puerta_1hoja_1400', linea, cortes })]);
  expect(grupos.map((group) => [group.linea, group.cortes])).toEqual(bars);
});

test('beads that are bought by whole bars are shared out to the cent', () => {
  const settings = {
    ...DEFAULT_SETTINGS,
    perfilesSerie1400: { ...DEFAULT_SETTINGS.perfilesSerie1400, Junquillo: { natural: 10 } },
  };
  const bead = cut('Junquillo cuadrícula horizontal (hoja 1)', 60, 2, { costoSoloBarrasCompletas: true });
  const door = piece({ linea: 'serie_1400', producto: 'puerta_1hoja_1400', cortes: [bead, cut('Junquillo', 60, 9)] });
  // The three doors need six beads of 60 cm, which fit one bar. Its 1000 cents don't divide by
  // three, so the first door bears the odd cent, and the piece without cuts pays nothing. The nine
  // plain beads lack `costoSoloBarrasCompletas` and so appear in no length.
  expect(calcCostoJunquilloProyecto([door, door, piece({}), door], settings)).toEqual({
    totalBarras: 1,
    costoTotal: 10,
    costoPorPieza: [3.34, 3.33, 0, 3.33],
    longitudCmPorPieza: [120, 120, 0, 120],
  });
  // 110 a metre while the bar has no price.
  expect(calcCostoJunquilloProyecto([door], DEFAULT_SETTINGS).costoTotal).toBe(671);
});
