/*
 * Runs whole pieces through the wizard's calculation and checks what their costs are made of,
 * along with areas, hardware and bars. The fixtures build on one another: the bath enclosure and
 * the door spread the window, which spreads the default state, so a change to the window reaches
 * tests of all three. Tests about areas alone call the area functions directly; those about bars
 * pass a finished calculation on, together with its piece and settings.
 */
import { expect, test } from 'vitest';
import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import type { QuotePiece, QuoteState } from '@/lib/quote/types';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import type { AppSettings } from '@/lib/settings/types';
import { calculateCurrentPiece, defaultPieceHardware } from './current-piece';
import { createEmptyDoorAccessories } from './door-accessories';
import { calcPieceAreas, getPieceAreas } from './fill/piece-areas';
import { profileOptimizationInsights } from './bars/piece-insights';
import type { ConfiguredPiece } from './piece-types';
import type { DoorAccessories } from './types';

/**
 * The measures return in the amounts below: 150 by 120 cm is 1.8 m², which at 300 a square metre
 * makes 540 of glass.
 */
const national: ConfiguredPiece = {
  ...createDefaultQuoteState(),
  linea: 'linea_nacional',
  producto: 'ventana_corrediza',
  pulgadas: '3_pulgadas',
  horizontalProfiles: { inferior: 'Zoclo 1 vena', superior: 'Zoclo 1 vena' },
  ancho: 150,
  alto: 120,
};
const bath: ConfiguredPiece = { ...national, producto: 'cancel_bano', ancho: 120, alto: 180 };
const door: ConfiguredPiece = { ...national, producto: 'puerta_abatible', hojas: 1, ancho: 90, alto: 210 };

/**
 * The piece is laid over the default state, so options that it lacks get a default. Settings are
 * merged at the top level only: a table passed in replaces the default one whole, and prices that
 * it leaves out are gone.
 */
function calculate(piece: ConfiguredPiece, settings?: Partial<AppSettings>) {
  const state: QuoteState = { ...createDefaultQuoteState(), ...piece };
  const allSettings = { ...DEFAULT_SETTINGS, ...settings };
  return calculateCurrentPiece({
    state,
    settings: allSettings,
    customLine: null,
    earlierLine: null,
    hardware: defaultPieceHardware(state, allSettings, null),
    pieceId: '7',
    capturedAt: '2026-01-01T00:00:00.000Z',
  });
}

test('the areas of an older piece come from its quotation, or are cut again where nothing says what fills them', () => {
  const older = { ...national, id: '2', cantidad: 3 } as QuotePiece;
  const area = { ancho: 68, alto: 104, cantidad: 6 };
  // Areas of a quotation are for all units, so 6 for three units become 2, and those with another
  // piece's id are left out.
  expect(
    getPieceAreas(older, [
      { ...area, piezaId: '1', material: 'vidrio' },
      { ...area, piezaId: '2', material: 'vidrio' },
    ]),
  ).toEqual([{ ...area, cantidad: 2, piezaId: '2', material: 'vidrio' }]);
  expect(getPieceAreas(older, [area])).toEqual(calcPieceAreas(older));
  // The areas saved in a piece are for one unit already: 6 stays 6 in spite of three units. The
  // material that is missing comes from panelFillType.
  const ofCustomLine = { ...older, producto: 'custom_line', panelFillType: 'duela_sencilla', panelFillAreas: [area] };
  expect(getPieceAreas(ofCustomLine as QuotePiece)).toEqual([{ ...area, material: 'duela' }]);
});

const OWN_PANE = { label: 'claro 6 mm', widthCm: 75, heightCm: 110, quantity: 4 };
const OWN_PLANKS = { label: 'Panel', ancho: 75, alto: 110, cantidad: 4, material: 'duela' };
/**
 * The quantities of a bundle are for all its units: 4 panes for two units have to come out as 2 in
 * the rows below.
 */
const ownLine = (parts: object) => ({ units: 2, glass: [], panelAreas: [], ...parts }) as unknown as CustomPieceBundle;

const panes = (piece: ConfiguredPiece) =>
  calcPieceAreas(piece).map(({ label, ancho, alto, cantidad, material }) => [label, ancho, alto, cantidad, material]);

/**
 * The totals are 0, yet the panel above the first door comes out 200 wide: the measures follow
 * ancho and alto of the piece.
 */
const composite = (tipo: string, sizes: object) =>
  ({ compositeConfig: { tipo, anchoTotal: 0, altoTotal: 0, ...sizes } }) as Partial<ConfiguredPiece>;

// The opening is what the panels leave. For the first door that is 200 − 50 − 50 = 100 by 210 − 40
// = 170, and its glass is 12.6 and 14.8 less: 87.4 by 155.2. The second door loses the same from
// 70 by 125. The window keeps 200 − 40 − 30 = 130 of height, for leaves of 114 and 115.
test.each<[string, ConfiguredPiece, unknown[][]]>([
  [
    'a door between panels',
    {
      ...door,
      ancho: 200,
      ...composite('fijo_2laterales_antepecho_puerta', { altoFijo: 40, anchoFijo: 50, anchoFijoDer: 50 }),
    },
    [
      ['Vidrio fijo superior', 200, 40, 1, 'vidrio'],
      ['Vidrio fijo lateral', 50, 170, 1, 'vidrio'],
      ['Vidrio fijo lateral', 50, 170, 1, 'vidrio'],
      ['Vidrio puerta', 87.4, 155.2, 1, 'vidrio'],
    ],
  ],
  [
    // 190.3 less 65.3 leaves a little more than 125 in binary, for which an eleventh plank was counted.
    'a panel whose height is what another leaves',
    { ...door, alto: 190.3, ...composite('fijo_ambos_puerta', { altoFijo: 65.3, anchoFijo: 20 }) },
    [
      ['Vidrio fijo superior', 90, 65.3, 1, 'vidrio'],
      ['Vidrio fijo lateral', 20, 125, 1, 'vidrio'],
      ['Vidrio puerta', 57.4, 110.2, 1, 'vidrio'],
    ],
  ],
  [
    'a window with panels above and below, filled with planks',
    {
      ...national,
      alto: 200,
      panelFillType: 'duela_sencilla',
      ...composite('fijo_ambos', { altoFijo: 40, altoFijoInferior: 30 }),
    },
    [
      ['Duela fijo superior', 150, 40, 1, 'duela'],
      ['Duela fijo inferior', 150, 30, 1, 'duela'],
      ['Duela hoja corrediza', 68, 114, 1, 'duela'],
      ['Duela hoja fija', 68, 115, 1, 'duela'],
    ],
  ],
  [
    'a sash window, whose leaves lie across it',
    { ...national, pulgadas: '2_pulgadas', dosHojasConfig: 'guillotina', ancho: 100, alto: 150 },
    [
      ['Vidrio hoja corrediza', 84.89, 68.75, 1, 'vidrio'],
      ['Vidrio hoja fija', 85.89, 68.75, 1, 'vidrio'],
    ],
  ],
  [
    'a bath enclosure',
    { ...bath, panelFillType: 'plastico' },
    [
      ['Plástico fijo', 55, 169.5, 1, 'plastico'],
      ['Plástico corredizo', 55, 168.5, 1, 'plastico'],
    ],
  ],
  [
    "a line of the workshop's own, calculated for two units",
    { ...national, producto: 'custom_line', customLineBundle: ownLine({ glass: [OWN_PANE] }) },
    [['claro 6 mm', 75, 110, 2, 'vidrio']],
  ],
  [
    'the same with planks',
    { ...national, producto: 'custom_line', customLineBundle: ownLine({ panelAreas: [OWN_PLANKS] }) },
    [['Panel', 75, 110, 2, 'duela']],
  ],
])('panes of %s', (_name, piece, expected) => {
  // The measures are compared exactly, so a difference such as 190.3 − 65.3 has to be rounded
  // before it gets here.
  expect(panes(piece)).toEqual(expected);
});

test('a window costs the glass of its opening, and its hardware; the bars are for all units', () => {
  const one = calculate(national);
  expect(one).toMatchObject({
    costoAluminio: 1391.28,
    costoVidrioPlastico: 540,
    costoPanelRelleno: 0,
    costoColorExtra: 0,
    costoMosquitero: 0,
    mosq: null,
    customError: null,
  });
  // Costs are for one unit while the optimizer lays out the bars of all three, so only the bars
  // triple. The screens are counted for one unit too: two of them cost 900, whatever cantidad
  // says.
  const three = calculate({ ...national, cantidad: 3, mosquiteroCantidad: 2 }, { porcentajeIva: 0 });
  expect(three.costoAluminio).toBe(one.costoAluminio);
  expect(three.optimizer.totalUtilizado).toBeCloseTo(3 * one.optimizer.totalUtilizado, 1);
  expect(three).toMatchObject({ mosq: { cantidad: 2 }, costoMosquitero: 900 });
  expect(three.precioConIva).toBe(three.precioRecomendado);
});

// At 300 a square metre, a door of 90 by 210 cm is 1.89 m² or 567, and half of it 283.5. Between
// panels the leaf is 100 by 170 cm, and its half costs 255; the panels are charged in full, 240
// above and 255 on each side, which makes 1005. The enclosure's 557.7 is the area of its two
// panes, 1.859 m².
test.each<[string, ConfiguredPiece, Partial<ReturnType<typeof calculate>>]>([
  [
    'half of a door leaf',
    { ...door, puertaModulacion: 'mitad_vidrio_duela' },
    { costoVidrioPlastico: 283.5, costoPanelRelleno: 0 },
  ],
  [
    'panels beside a half-glazed door',
    {
      ...door,
      ancho: 200,
      puertaModulacion: 'mitad_vidrio_duela',
      ...composite('fijo_2laterales_antepecho_puerta', { altoFijo: 40, anchoFijo: 50, anchoFijoDer: 50 }),
    },
    { costoVidrioPlastico: 1005 },
  ],
  ['planks in place of glass', { ...national, panelFillType: 'duela_sencilla' }, { costoVidrioPlastico: 0 }],
  ['plastic of a bath enclosure', { ...bath, panelFillType: 'plastico' }, { costoVidrioPlastico: 700 }],
  ['glass of a bath enclosure', { ...bath, panelFillType: 'vidrio' }, { costoVidrioPlastico: 557.7 }],
])('glass and fill: %s', (_name, piece, costs) => {
  expect(calculate(piece)).toMatchObject(costs);
});

test('planks are charged where they fill a piece', () => {
  const preciosDuelaSencilla = { blanco: 610 };
  const { costoPanelRelleno, panelFill } = calculate(
    { ...national, panelFillType: 'duela_sencilla' },
    { preciosDuelaSencilla },
  );
  // 18 planks of 68 cm, the width of a leaf, are 1224 cm; at 610 for 610 cm they cost 1224.
  expect(panelFill.totalDuelas).toBe(18);
  expect(costoPanelRelleno).toBe(1224);
});

test('lights in a door bring their profiles and panes, and stay behind when the piece becomes a window', () => {
  // Each light is 0.4 by 0.6 m, so two of them hold 0.48 m² of glass, which is 144 at 300 a square
  // metre.
  const frame = { leafIndex: 0, widthCm: 40, heightCm: 60, xRatio: 0.5, yRatio: 0.5, rotationDeg: 0 } as const;
  const doorAccessories: DoorAccessories = {
    ...createEmptyDoorAccessories(),
    internalFrames: [
      { ...frame, id: 'a', profile: 'intermedio', finishId: 'nogal', glassType: 'claro' },
      { ...frame, id: 'b', profile: 'pilastra_ventana', finishId: 'nogal', glassType: 'claro' },
    ],
  };
  const plain = calculate(door);
  const withLights = calculate({ ...door, doorAccessories });
  expect(withLights.cortes.length).toBe(plain.cortes.length + 6);
  // The profiles of the lights are a part of costoAluminio, not an amount beside it; a total that
  // added both would charge them twice.
  expect(withLights.costoAluminio).toBeCloseTo(plain.costoAluminio + (withLights.costoPerfilesMarcos ?? 0), 2);
  expect(withLights).toMatchObject({
    costoPerfilesMarcos: 880,
    costoVidrioMarcos: 144,
    costoVidrioPlastico: 567 + 144,
  });
  expect(withLights.vidrioDetalle?.detalleCortes?.map(({ label }) => label)).toEqual([
    'Vidrio puerta',
    'Vidrio marco interno 1',
    'Vidrio marco interno 2',
  ]);
  expect(withLights.panelFillAreas).toEqual(plain.panelFillAreas);
  const preciosVidrio = { claro: { 6: 300, 9: 500 } };
  const lightsCost = (changes: Partial<ConfiguredPiece>) =>
    calculate({ ...door, doorAccessories, espesorVidrio: 9, ...changes }, { preciosVidrio }).costoVidrioMarcos;
  // The lights follow the thickness of the piece: 0.48 m² at 500 is 240. With planks they go back
  // to the price of 6 mm.
  expect(lightsCost({})).toBe(240);
  // Thick glass that gave way to planks is nobody's choice for the lights.
  expect(lightsCost({ panelFillType: 'duela_sencilla' })).toBe(144);
  // The accessories stay in the piece when its product changes, so the calculation has to look at
  // the product before it uses them.
  expect(calculate({ ...national, doorAccessories }).cortes).toEqual(calculate(national).cortes);
});

test('a fixed window has no rollers, and one with fixed panels takes its hardware once', () => {
  const fixed = defaultPieceHardware({ ...national, producto: 'ventana_fija' }, DEFAULT_SETTINGS, null);
  expect(fixed.map(({ nombre }) => nombre)).toEqual(DEFAULT_SETTINGS.herrajesVentanaFija.map(({ nombre }) => nombre));
  const panels = composite('fijo_ambos', { altoFijo: 40, altoFijoInferior: 40 });
  const hardware = defaultPieceHardware({ ...national, ...panels }, DEFAULT_SETTINGS, null);
  // Two panels don't bring two sets: the list has two lines of Taquetes, not three.
  expect(hardware.filter(({ nombre }) => nombre === 'Taquetes').map(({ cantidad }) => cantidad)).toEqual([8, 8]);
});

test('the rows of the bars price each profile by its own bar, or by what the piece costs on average', () => {
  const perfilesAluminio3pulg = { ...DEFAULT_SETTINGS.perfilesAluminio3pulg, Riel: { natural: 610 } };
  const settings = { ...DEFAULT_SETTINGS, perfilesAluminio3pulg };
  const rows = profileOptimizationInsights(
    calculate(national, settings),
    { ...national, colorAluminio: 'natural' },
    settings,
  );
  // One bar is bought for this profile, 610 cm at 610, hence 6.1 m.
  expect(rows.find(({ perfil }) => perfil === 'Riel')).toMatchObject({
    key: 'Riel-1',
    barLengthCm: 610,
    insights: { totalPurchased: 6.1, totalPurchasedCost: 610 },
  });
});

test('the frame of a light in a door buys the bars of its own line, at their price', () => {
  const light = { id: 'a', leafIndex: 0, widthCm: 30, heightCm: 50, xRatio: 0.5, yRatio: 0.5, rotationDeg: 0 };
  const doorAccessories: DoorAccessories = {
    ...createEmptyDoorAccessories(),
    internalFrames: [{ ...light, profile: 'barrotillo', finishId: 'natural', glassType: 'claro' }],
  };
  // Barrotillo has a price in both series, so the cost of a row tells which series its bar is
  // from. A row priced in white would show 1.
  const settings = {
    ...DEFAULT_SETTINGS,
    perfilesSerie1400: { Barrotillo: { blanco: 1, natural: 400 } },
    perfilesSerie4000: { Barrotillo: { natural: 900 } },
  };
  const muntin = { intermediosH: 1, intermediosV: 0, firstType: 'H' } as const;
  const barsOf = (piece: Pick<ConfiguredPiece, 'linea' | 'producto'>) => {
    const withLight = { ...door, ...piece, colorAluminio: 'natural', gridPerSheet: { 0: muntin }, doorAccessories };
    return profileOptimizationInsights(calculate(withLight, settings), withLight, settings)
      .filter(({ perfil }) => perfil === 'Barrotillo')
      .map(({ optimizer, insights }) => [optimizer.barras[0]?.cortes.length, insights.totalPurchasedCost]);
  };
  // The muntin is one cut and the frame of the light is four. In the door of series 4000 the
  // muntin is expected on a bar of that series at 900 and the frame on one of series 1400 at 400.
  // In the door of series 1400 the five cuts share one bar.
  expect(barsOf({ linea: 'serie_4000', producto: 'puerta_1hoja_4000' })).toEqual([
    [1, 900],
    [4, 400],
  ]);
  expect(barsOf({ linea: 'serie_1400', producto: 'puerta_1hoja_1400' })).toEqual([[5, 400]]);
});

test('a metre of bar in a finish costs the same for one window and for ten', () => {
  // Amounts of a calculation are for one unit but its bars are for all, so a finish charged once
  // over the bars of ten windows would make their metre cheaper. Without a row this divides 0 by
  // 0, and the NaN fails the test.
  const meterPrice = (cantidad: number) => {
    const windows = { ...national, colorAluminio: 'nogal', cantidad };
    const [row] = profileOptimizationInsights(calculate(windows), windows, DEFAULT_SETTINGS);
    return (row?.insights.totalPurchasedCost ?? 0) / (row?.insights.totalPurchased ?? 0);
  };
  // 110 for the aluminium and 35 for the finish.
  expect([meterPrice(1), meterPrice(10)]).toEqual([expect.closeTo(145, 1), expect.closeTo(145, 1)]);
});
