/*
 * Checks the cutting order by the texts that the fitter reads. The order helper merges a piece and
 * some data into fixtures, builds the whole page and reduces it to its texts with | between them;
 * tests about single bar lines call cuttingOrderBars directly. An expected string often spans
 * several neighbouring texts, so it also fixes their order and that nothing stands between them.
 */
import { expect, test } from 'vitest';
import { fixtureBundle } from '@/lib/custom-lines/piece/bundle-fixture';
import { fixtureLine, formulaOf } from '@/lib/custom-lines/line-fixture';
import type { OptimizedBar, ProjectBarGroup } from '@/lib/engine/bars/bar-types';
import type { DoorHandle, DoorInternalFrame } from '@/lib/engine/types';
import { DEFAULT_MEASUREMENT_PREFERENCES } from '@/lib/localization/measurement';
import type { QuotePiece } from '@/lib/quote/types';
import { buildAlumineroHtml } from './cutting-order';
import { cuttingOrderBars } from './bars';
import { fixtureData, fixturePiece, textsOf } from '../document-fixture';
import type { AlumineroPdfData, CuttingOrderPlankGroup } from '../types';

const GLASS = { tipo: 'claro', esmerilado: false, templado: true, laminado: false, insulado: false } as const;

/**
 * What a test passes as data is spread last and replaces a whole list of the fixture; nothing is
 * merged deeper. The panes start out empty, so a test about glass must bring its own.
 */
function order(piece: Partial<QuotePiece>, data: Partial<AlumineroPdfData>): string {
  const { cliente, piezas, cortesPorPieza, herrajesPorPieza, colorAluminio } = fixtureData([fixturePiece(piece)]);
  const common = { language: 'es', measurementPreferences: DEFAULT_MEASUREMENT_PREFERENCES } as const;
  const lists = { cliente, piezas, cortesPorPieza, herrajesPorPieza, colorAluminio, vidriosPorPieza: [] };
  return textsOf(buildAlumineroHtml({ ...common, ...lists, ...data }));
}

test('cuts and panes are multiplied by the units of the piece, hardware and planks are not', () => {
  // The second pane has no size and must not be printed: the expected text goes straight from the
  // first pane to the planks.
  const panes = [
    { etiqueta: 'Vidrio hoja', ancho: 70, alto: 100, cantidad: 2 },
    { etiqueta: 'Vidrio según diseño', ancho: 0, alto: 0, cantidad: 1 },
  ];
  // The adapter is a copy that is switched off, so it must not show between the solera and the
  // handles.
  const door = { enabled: true, finishId: 'negro', barQuantity: 2, unitPricePerBar: 0, placements: [] };
  const lights = [{ widthCm: 30, heightCm: 60, finishId: 'duro_e', glassType: 'crista_azul' }] as DoorInternalFrame[];
  const handles = ['oro', 'negro', 'oro'].map((finishId) => ({ finishId })) as DoorHandle[];
  const page = order(
    {
      producto: 'puerta_abatible',
      cantidad: 3,
      gridConfig: { intermediosH: 2, intermediosV: 0, firstType: 'V' },
      doorAccessories: { solera: door, adaptador: { ...door, enabled: false }, handles, internalFrames: lights },
    },
    {
      vidriosPorPieza: [{ ...GLASS, vidrios: panes, mostrarEnCortes: true }],
      panelFillPorPieza: [{ type: 'duela_sencilla', color: 'nogal', areas: [{ ancho: 70, alto: 50, cantidad: 3 }] }],
    },
  );
  expect(page).toContain('|Puerta Abatible Ligera - Puerta Abatible|150 cm × 120 cm|2 hojas|x3|Cuadrícula: 2H + 0V|');
  expect(page).toContain('|Jamba|118.4|6|');
  // 2 panes × 3 units make 6, and 0.70 m × 1.00 m × 6 is 4.20 m².
  expect(page).toContain('|Vidrio (Claro + Templado):|Vidrio hoja:|70.0 x 100.0 cm|x6 (4.20 m²)|Panel de relleno');
  // 50 ÷ 12.5 gives 4 planks for one opening, and the area's own quantity of 3 makes 12.
  // Multiplied by the units of the piece once more it would be 36.
  expect(page).toContain(
    '|Cortar 12 duelas horizontales de 70.0 cm|— hueco neto 70.0 × 50.0 cm, x3; altura ÷ 12.5 cm|',
  );
  expect(page).toContain('|Herrajes:|Carretilla x4|Jaladera embutida x1|');
  // The bar quantity stays 2, while handles are counted by finish and then multiplied: two in oro
  // × 3 units are 6, one in negro × 3 is 3.
  expect(page).toContain(
    '|Accesorios de diseño:|Solera lisa (negro): 2 barra(s) de 6.10 m|Jaladera H (oro): 6 pieza(s)|Jaladera H (negro): 3 pieza(s)|Marco 1: 30 cm × 60 cm · Intermedio · Duro E · vidrio Crista Azul · hoja 1 · x3|',
  );
});

const pane = { glassType: 'claro', thicknessMm: 4, templado: false } as const;
const insulatedGlassConfig = { exterior: pane, interior: pane, supplyMode: 'assembled_in_shop' } as const;

// The second row expects no note: a single pane that is cut in the shop is the plain case, so the
// heading ends after its colon.
test.each<[Partial<QuotePiece>, string]>([
  [{ templado: true, templadoSupplyMode: 'purchased_to_size' }, 'Vidrio templado a medida: no se corta.'],
  [{ templado: true, templadoSupplyMode: 'cut_in_shop' }, ''],
  [{ laminado: true }, 'Vidrio laminado a medida: no se corta.'],
  [{ insulado: true, insulatedGlassConfig }, 'Sí se corta: cara exterior. Sí se corta: cara interior.'],
  // Of these two panes only the laminated one comes finished.
  [
    { laminado: true, insulado: true, insulatedGlassConfig },
    'Vidrio laminado a medida: no se corta. Sí se corta: cara interior.',
  ],
])('panes that come finished are not to be cut, both faces of insulated glass are: %o', (glass, expected) => {
  const vidrios = [{ etiqueta: 'Hoja', ancho: 70, alto: 100, cantidad: 1 }];
  const page = order(glass, { vidriosPorPieza: [{ ...GLASS, vidrios, mostrarEnCortes: true }] });
  // Captures what stands between the glass heading and the label of the first pane. If the heading
  // is not found the result is undefined, so even the row that expects an empty text fails then.
  expect(/\|Vidrio \([^|]*\): ?([^|]*)\|Hoja:/.exec(page)?.[1]).toBe(expected);
});

// The meaning of altoFijo depends on the type: in the first row it is the height of the lower
// panel, in the other two that of the upper one.
test.each([
  ['ventana_corrediza', { tipo: 'fijo_inferior', altoFijo: 50 }, 'Fijo inf: 50 cm'],
  ['ventana_corrediza', { tipo: 'fijo_ambos', altoFijo: 40, altoFijoInferior: 50 }, 'Fijo sup: 40 cm|Fijo inf: 50 cm'],
  [
    'puerta_abatible',
    { tipo: 'fijo_2laterales_antepecho_puerta', altoFijo: 40, anchoFijo: 30, anchoFijoDer: 35 },
    'Fijo sup: 40 cm|Fijo lat: 30 cm|Fijo der: 35 cm',
  ],
] as const)('the fitter reads on which side each fixed panel lies: %s, %o', (producto, panels, expected) => {
  const compositeConfig = { anchoTotal: 150, altoTotal: 120, ...panels };
  // The panels must be the only texts between the sheets and VISTA, so a side without a panel that
  // printed 0 cm would fail here.
  expect(order({ producto, compositeConfig }, {})).toContain(`|2 hojas|${expected}|VISTA`);
});

test("a custom line's own fills are calculated for one unit and listed for all, its planks only as planks", () => {
  const line = fixtureLine({
    fillUsages: [
      {
        id: 'use-tela',
        fillId: 'tela',
        leafSlotIds: ['leaf-0'],
        measureFormula: formulaOf('B'),
        quantityFormula: formulaOf('A'),
        rounding: 'none',
      },
    ],
  });
  const customLineBundle = fixtureBundle({
    line,
    panelSelection: { type: 'duela_sencilla', color: 'nogal', chargeMethod: 'linear' },
  });
  const piece = { cantidad: 3, customLineBundle };
  // 1.50 m × 1.20 m is 1.8 m² for one unit, and 3 units make 5.4 m². The hardware follows at once,
  // so the planks that the bundle also selects are not listed among the custom fills.
  expect(order(piece, {})).toContain('|Rellenos personalizados:|Tela|: 150.00 cm × 120.00 cm · 5.4 m²|Herrajes:|');
});

test('planks that fill a fixed panel are not said to fit the gap between its profiles', () => {
  // Both areas have the same size and differ only in their label, so the label alone decides the
  // wording.
  const areas = ['Duela fijo superior', 'Duela hoja'].map((label) => ({ ancho: 70, alto: 50, label }));
  const page = order({}, { panelFillPorPieza: [{ type: 'duela_sencilla', color: 'nogal', areas }] });
  expect(page.match(/— (medida exterior|hueco neto) /g)).toEqual(['— medida exterior ', '— hueco neto ']);
});

test('planks of one length are cut in one go, the longest first', () => {
  // The second cut has no orientation and counts as horizontal, so it joins the last one: 2 + 2 =
  // 4. The vertical ones of 80 cm stay apart although their length is the same.
  const group: CuttingOrderPlankGroup = {
    type: 'duela_sencilla',
    color: 'nogal',
    totalDuelas: 7,
    totalLinear: 5.8,
    totalBars: 1,
    cuts: [
      { length: 80, count: 2, orientation: 'vertical' },
      { length: 80, count: 2 },
      { length: 90, count: 1, orientation: 'vertical' },
      { length: 80, count: 2, orientation: 'horizontal' },
    ],
    bars: [{ cuts: [90, 80], remaining: 440 }],
  };
  const totals = { totalDuelas: 7, totalLinear: 5.8, totalBars: 1, usedCost: 0, barsCost: 0 };
  const page = order({}, { panelFillSummary: { method: 'bars', ...totals, groups: [group] } });
  expect(page).toContain('|7 duelas · 5.80 m · 1 barras|· Cobro: barras completas|');
  // The 90 cm cut leads although it is stored third, and at equal length horizontal comes before
  // vertical.
  expect(page).toContain(
    '|Cortar 1 duelas verticales de 90.0 cm|Cortar 4 duelas horizontales de 80.0 cm|Cortar 2 duelas verticales de 80.0 cm|',
  );
  expect(page).toContain('|Barra 1: 90.0 cm + 80.0 cm · sobrante 440.0 cm|');
});

/**
 * The fractions show both directions of rounding: 30.4 prints as 30 cm and 12.5 as 13 cm.
 */
const TOTALS = { totalBarras: 1, totalUtilizadoCm: 30.4, totalDesperdicioCm: 12.5 };

/**
 * The optimizer's own totals can stay zero, because the section prints the totals that stand
 * beside the groups and reads just the bars from here.
 */
const railsFrom = (bars: Pick<OptimizedBar, 'cortes' | 'sobrante'>[]): ProjectBarGroup => ({
  perfil: 'Riel',
  linea: '2 Pulgadas',
  color: 'nogal',
  cantidadBarras: bars.length,
  cortes: [],
  optimizer: {
    barras: bars.map((bar, index) => ({ ...bar, barraIndex: index + 1 })),
    totalBarras: bars.length,
    totalUtilizado: 0,
    totalDesperdicio: 0,
    costoDesperdicio: 0,
  },
});

test('equal bars beside each other are one line, and the bars of accessories have the finish that was chosen', () => {
  const [equal, other] = [
    { cortes: [300, 300], sobrante: 5 },
    { cortes: [300], sobrante: 305 },
  ];
  const bars = { perfil: 'Solera lisa', linea: 'Puerta', cantidadBarras: 2, longitudBarraCm: 610 };
  const manualGroups = ['aluminio_mate', 'oro'].map((color) => ({ ...bars, color, costoUnitario: 0, costoTotal: 0 }));
  const page = textsOf(
    String(cuttingOrderBars({}, { grupos: [railsFrom([equal, equal, other, equal])], manualGroups, ...TOTALS })),
  );
  // Four bars give three lines: the first two are folded, but the fourth is parted from them by
  // the one that differs.
  expect(page.match(/[^|]*Barra: [^|]*/g)).toEqual([
    '2 × Barra: 300.0 + 300.0 cm',
    'Barra: 300.0 cm',
    'Barra: 300.0 + 300.0 cm',
  ]);
  // The first finish is printed by its label, the second just as it was stored.
  expect(page).toMatch(/\|Solera lisa · Puerta · Aluminio natural mate\|.*\|Solera lisa · Puerta · oro\|/);
});

test('a workshop that measures in inches reads every length in them', () => {
  const planks = { totalDuelas: 1, totalLinear: 1, totalBars: 1, usedCost: 0, barsCost: 0 };
  const cuts = { cuts: [{ length: 254, count: 1 }], bars: [{ cuts: [254], remaining: -25.4 }] };
  const page = order(
    {},
    {
      measurementPreferences: { unit: 'in', inchPrecision: 16 },
      vidriosPorPieza: [
        { ...GLASS, vidrios: [{ etiqueta: 'Hoja', ancho: 25.4, alto: 50.8, cantidad: 1 }], mostrarEnCortes: true },
      ],
      panelFillPorPieza: [{ type: 'duela_sencilla', color: 'nogal', areas: [{ ancho: 70, alto: 50 }] }],
      panelFillSummary: {
        method: 'bars',
        ...planks,
        groups: [{ type: 'duela_sencilla', color: 'nogal', ...planks, ...cuts }],
      },
      barrasSummary: {
        grupos: [railsFrom([{ cortes: [300, 254], sobrante: -25.4 }])],
        manualGroups: [],
        totalBarras: 1,
        totalUtilizadoCm: 554,
        totalDesperdicioCm: 0,
      },
    },
  );
  expect(page).toContain('|10 x 20″|x1');
  // 300 cm is 118.11 inches, which in sixteenths rounds to 118 1/8. The remainder is 10 inches
  // below zero, and (605 + 25.4) ÷ 605 gives 104%.
  expect(page).toContain('|Barra: 118 1/8 + 100″|-10″ sob. (104%)|');
  // Searches the whole page, so a length that ignores the chosen unit is caught wherever it is
  // printed.
  expect(page).not.toMatch(/\d ?cm/);
});

// 50 and 50.4 both print as 50cm, but only the second is a remnant: the limit is compared with the
// exact value and has to be exceeded.
test.each<[number, string, string, number?]>([
  [0, 'waste', '0cm sob. (100%)'],
  [300, 'remnant', '300cm sob. (50%)'],
  [50, 'waste', '50cm sob. (92%)'],
  [50.4, 'remnant', '50cm sob. (92%)'],
  [-95.3, 'waste', '-95cm sob. (116%)'],
  // Bars of a workshop's own line can be longer than standard ones.
  [624.7, 'remnant', '625cm sob. (2%)', 635],
])('a bar that leaves %d cm is %s', (sobrante, kind, expected, usableCm) => {
  // Rows without a usable length pass undefined, so the default of a standard bar applies. With
  // 635 cm, 10.3 cm are used, which is 2%; measured against 605 the share would fall below zero.
  const grupos = [{ ...railsFrom([{ cortes: [700], sobrante }]), usableCm }];
  const page = String(cuttingOrderBars({}, { grupos, manualGroups: [], ...TOTALS }));
  expect(page).toContain(`class="${kind}">${expected}<`);
  expect(textsOf(page)).toContain('|30 cm|Utilizado|13 cm|Sobrante|Riel (2 Pulgadas)|Nogal|1 barra(s)|');
  // The cut of 700 cm is too long for the bar in each row, yet the warning depends on a negative
  // remainder alone.
  expect(page.includes('Riel: el corte de 700.00 cm excede la barra útil de 605.00 cm.')).toBe(sobrante < 0);
});
