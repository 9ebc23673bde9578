/*
 * Builds cutting orders from sample pieces and checks what whoever cuts reads off them: bars,
 * panes, hardware and planks. Each order takes the same path: `rollUpPieces` turns the units into
 * piece lines, and `buildAlumineroPdfData` derives the sections from those. The units differ in
 * how much they carry: a whole line in `customLineBundle`, just its id, or a fill without areas.
 * Expected figures follow from what one unit needs and its `cantidad`.
 */
import { expect, test } from 'vitest';
import { setCustomBuilderBarLength } from '@/lib/custom-lines/builder/profiles';
import { fixtureLine } from '@/lib/custom-lines/line-fixture';
import { fixtureBundle } from '@/lib/custom-lines/piece/bundle-fixture';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { sampleUnit } from '@/lib/quote/quotation-fixture';
import type { SavedPieceData } from '@/lib/quote/types';
import { buildAlumineroPdfData } from './aluminero-data';
import { rollUpPieces } from './price-together';

const { language, measurementPreferences } = DEFAULT_SETTINGS;
const cliente = { nombre: 'Ana Torres', telefono: '', direccion: '', proyecto: '', notas: '' };

/**
 * No charge method and no offered lines are passed, so planks are charged as 'linear', and what is
 * known of a custom line comes from the pieces alone.
 */
function cuttingOrder(...units: SavedPieceData[]) {
  const { rolledUpPieces: pieces } = rollUpPieces(units, 'natural', DEFAULT_SETTINGS);
  const head = { cliente, colorAluminio: 'natural', language, measurementPreferences };
  return buildAlumineroPdfData({ ...head, pieces, settings: DEFAULT_SETTINGS });
}

test('panes are those of one unit, hardware and planks those of all, bars in centimetres', () => {
  const panelFillAreas = [
    { ancho: 70, alto: 110, cantidad: 2, material: 'vidrio', label: 'Vidrio', piezaId: '1' } as const,
    { ancho: 70, alto: 50, material: 'duela', piezaId: '1' } as const,
  ];
  const fill = { panelFillType: 'duela_sencilla', panelFillColor: 'nogal', panelFillAreas } as const;
  const order = cuttingOrder(
    sampleUnit({ cantidad: 3, ...fill }, { cortes: [{ perfil: 'Riel', medida: 150, cantidad: 2 }], panelFillAreas }),
  );
  expect(order.vidriosPorPieza).toMatchObject([
    { vidrios: [{ ancho: 70, alto: 110, cantidad: 2 }], mostrarEnCortes: true },
  ]);
  // Twelve is the count for three units as it stands; the two panes above are still those of one.
  expect(order.herrajesPorPieza).toMatchObject([[{ cantidad: 12 }]]);
  expect(order.panelFillPorPieza).toMatchObject([
    { type: 'duela_sencilla', color: 'nogal', areas: [{ alto: 50, cantidad: 3 }] },
  ]);
  // Four planks of 70 in each of three units.
  expect(order.panelFillSummary).toMatchObject({ totalDuelas: 12, totalLinear: 8.4, mixedMethods: false });
  // Two cuts of 150 in each of three units: 6 × 150 = 900.
  expect(order.barrasSummary).toMatchObject({ totalBarras: 2, totalUtilizadoCm: 900 });
});

/** A window 150 × 120 of the line that all builder tests share, under another id and name. */
function ownLineUnit(lineId: string, lineName: string, cantidad = 1) {
  const customLineBundle = fixtureBundle({ line: { ...fixtureLine(), id: lineId, name: lineName } });
  return sampleUnit({ producto: 'custom_line', linea: 'linea_personalizada', customLineBundle, cantidad });
}

/**
 * Has the id of its line but no bundle, and its cuts are listed outright. The order shows such
 * pieces under a general name, so only the id keeps 'c' and 'd' apart.
 */
const earlierLineUnit = (customLineId: string) =>
  sampleUnit(
    { producto: 'custom_line', linea: 'linea_personalizada', customLineId },
    { cortes: [{ perfil: 'Marco: Riel', medida: 150, cantidad: 2 }] },
  );

test("no bar gives profiles of two of the workshop's own lines, though both call them the same", () => {
  const { barrasSummary, vidriosPorPieza } = cuttingOrder(
    sampleUnit(),
    ownLineUnit('a', 'Corrediza 70'),
    ownLineUnit('b', 'Corrediza 90', 3),
    ownLineUnit('a', 'Corrediza 70'),
    earlierLineUnit('c'),
    earlierLineUnit('d'),
  );
  // The two pieces of 'a' share their groups though 'b' stands between them: 2 × 2 frame cuts and
  // 2 × 4 leaf cuts. The three units of 'b' give 3 × 2 and 3 × 4.
  expect(barrasSummary?.grupos.map(({ linea, perfil, cortes }) => [linea, perfil, cortes.length])).toEqual([
    ['3 Pulgadas', 'Riel', 2],
    ['Línea Personalizada', 'Marco: Riel', 2],
    ['Línea Personalizada', 'Marco: Riel', 2],
    ['Corrediza 70', 'Perfil marco', 4],
    ['Corrediza 70', 'Perfil hoja', 8],
    ['Corrediza 90', 'Perfil marco', 6],
    ['Corrediza 90', 'Perfil hoja', 12],
  ]);
  expect(barrasSummary).toMatchObject({ totalBarras: 12 });
  // Its stored label has the id of the glass.
  expect(vidriosPorPieza[1]?.vidrios).toMatchObject([{ etiqueta: 'Claro 6 mm', ancho: 75, alto: 110 }]);
});

// Cuts of both pieces are laid on bars together: 4 × 100 on one, 8 × 116 = 928 on two. Split by
// price, there would be four groups of one bar each.
test('a profile that got dearer between two pieces is cut from the same bars', () => {
  const units = [900, 990].map((pricePerBar) => {
    const { profiles, ...line } = fixtureLine();
    const priced = profiles.map((profile) => ({ ...profile, finishPrices: [{ finishId: 'natural', pricePerBar }] }));
    const customLineBundle = fixtureBundle({ line: { ...line, profiles: priced }, baseCm: 100 });
    return sampleUnit({ producto: 'custom_line', linea: 'linea_personalizada', customLineBundle });
  });
  // Four cuts of 100 for the frame, eight of 116 for the leaves.
  expect(cuttingOrder(...units).barrasSummary?.grupos.map(({ cantidadBarras }) => cantidadBarras)).toEqual([1, 2]);
});

test('a line whose bars got shorter between two pieces has both cut from those, but for what only fits the old ones', () => {
  const line = fixtureLine();
  const corrected = { ...setCustomBuilderBarLength(line, 580), revision: 2 };
  // The old line stands on both sides of the corrected one, so the result can't hinge on which
  // piece comes first or last. The third base, 590, is longer than a corrected bar of 580.
  const units = (
    [
      [line, 290],
      [corrected, 290],
      [line, 590],
    ] as const
  ).map(([quoted, baseCm]) => {
    const customLineBundle = fixtureBundle({ line: quoted, baseCm });
    return sampleUnit({ producto: 'custom_line', linea: 'linea_personalizada', customLineBundle });
  });
  // The two frame cuts of 590 need a bar each, and only the old length takes them: usable 595
  // against 575. The four of 290 also get one each.
  const frames = cuttingOrder(...units).barrasSummary?.grupos.filter(({ perfil }) => perfil === 'Perfil marco');
  // Two cuts of 290 find room on a bar of 600, but not on one of 580.
  expect(frames?.map(({ usableCm, cantidadBarras }) => [usableCm, cantidadBarras])).toEqual([
    [575, 4],
    [595, 2],
  ]);
});

test('an older piece has its planks cut, though its quotation holds no areas', () => {
  const planks = { panelFillType: 'duela_sencilla', panelFillColor: 'nogal', cantidad: 3 } as const;
  // Nine in each of two leaves.
  const { panelFillSummary } = cuttingOrder(sampleUnit(planks));
  // No areas are handed in, so they are derived from the piece and multiplied by its units: 9 × 2
  // × 3 = 54.
  expect(panelFillSummary).toMatchObject({ totalDuelas: 54, groups: [{ color: 'nogal' }] });
});

test('a pane that is listed as large as its leaf or frame says so', () => {
  const above = { tipo: 'travesano_superior', anchoTotal: 150, altoTotal: 120, altoFijo: 30 } as const;
  const { vidriosPorPieza } = cuttingOrder(
    sampleUnit({ compositeConfig: above }),
    sampleUnit({ linea: 'serie_4000', producto: 'ventana_1hoja_4000', hojas: 1 }),
    sampleUnit({ linea: 'serie_3500', producto: 'fijo_tubular_3500' }),
    sampleUnit({
      linea: 'serie_3500',
      producto: 'fijo_tubular_3500',
      hojas: 1,
      gridPerSheet: { 0: { firstType: 'V', intermediosH: 0, intermediosV: 1 } },
      gridSections: { '0-0-0': { tipo: 'duela' } },
    }),
  );
  // In the first piece only the fixed pane on top is listed by its outer size. In the last, one
  // vertical divider makes two sections; the first holds planks, so only section 1-2 is glass.
  expect(vidriosPorPieza.map(({ vidrios }) => vidrios.map(({ etiqueta }) => etiqueta))).toEqual([
    ['Vidrio fijo superior (medida exterior)', 'Vidrio hoja corrediza', 'Vidrio hoja fija'],
    ['Vidrio hoja (medida exterior)'],
    ['Vidrio fijo (medida exterior)'],
    ['Vidrio hoja 1, sección 1-2 (medida exterior)'],
  ]);
});
