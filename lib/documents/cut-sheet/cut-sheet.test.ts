/*
 * Checks the cut sheet and the rules it shares with the cutting order, the workshop quotation, the
 * client's quotation and the message. Rules common to several papers run as one table of builders,
 * so a paper that departs from them fails under its own name. Output is reduced to text with bars
 * between cells before it is compared. The fixtures supply an ordinary window, and a test
 * overrides only what it is about.
 */
import { expect, test } from 'vitest';
import type { PanelFillArea } from '@/lib/engine/types';
import { DEFAULT_MEASUREMENT_PREFERENCES } from '@/lib/localization/measurement';
import { buildClientHtml } from '../client-quotation';
import { buildCutSheetHtml } from './cut-sheet';
import { buildAlumineroHtml } from '../cutting-order/cutting-order';
import { fixtureData, fixturePiece, textsOf } from '../document-fixture';
import { buildShareText } from '../share-text';
import type { PdfData } from '../types';
import { buildHtml } from '../workshop-quotation';

/**
 * The area already counts all units of its piece, so a piece of three units is given 3 here.
 */
const planks = (piezaId: string, ancho: number, cantidad: number): PanelFillArea => ({
  piezaId,
  material: 'duela',
  ancho,
  alto: 25,
  cantidad,
});
const ofPlanks = { panelFillType: 'duela_sencilla', panelFillColor: 'nogal' } as const;

test('a piece lists the cuts of all its units, planks after profiles', () => {
  const piece = fixturePiece({ cantidad: 3, ...ofPlanks });
  const page = textsOf(
    buildCutSheetHtml(fixtureData([piece], { panelFillAreas: [planks('1', 70, 3)], language: 'en' })),
  );
  expect(page).toContain('|Profile|Measurement (cm)|Quantity|Riel|150|3|Jamba|118.4|6|');
  expect(page).toContain('|Felpa|—|24|Cortar Duela sencilla horizontal (Nogal)|70|6|');
  // Two planks for each of the three areas make 6, and 6 × 70 = 420 cm fits on one bar.
  expect(page).toContain('|Duela sencilla · Nogal|— 6 duelas, 1 barras|');
  expect(page).not.toContain('$');
});

test('a cut names its finish where it is not that of the piece', () => {
  const muntin = { perfil: 'Intermedio', medida: 91, cantidad: 4 };
  // The second cut has the finish of the piece itself, so its name must stay bare while the first
  // one carries its own.
  const cuts = ['duro_e', 'natural'].map((colorAluminio) => ({ ...muntin, colorAluminio }));
  const data = fixtureData([fixturePiece()], { cortesPorPieza: [cuts] });
  expect(textsOf(buildCutSheetHtml(data))).toContain('|Intermedio · Duro E (Negro Mate)|91|4|Intermedio|91|4|');
  expect(buildShareText(data)).toContain('\n  Intermedio · Duro E (Negro Mate): 91 cm ×4\n  Intermedio: 91 cm ×4\n');
});

test('pieces with the same planks share bars, and a plank that no bar holds is named', () => {
  const pieces = [
    fixturePiece(ofPlanks),
    fixturePiece({ id: '2', ...ofPlanks }),
    // Its grid has planks; the piece itself is of glass and takes no part in the shared bars.
    fixturePiece({ id: '3' }),
  ];
  // At two planks for each area, pieces 1 and 2 give two cuts of 300 and two of 620. The 40 cm of
  // piece 3 appears among its own cuts and not in the shared count of four.
  const panelFillAreas = [planks('1', 300, 1), planks('2', 620, 1), planks('3', 40, 1)];
  const page = textsOf(buildCutSheetHtml(fixtureData(pieces, { panelFillAreas })));
  expect(page).toContain('|Cortar Duela horizontal (Blanco)|40|2|');
  // Of the usable 605 cm each cut takes its length and 0.3 more: 605 - 620 - 0.3 = -15.3. The
  // oversized cut keeps a bar of its own instead of being dropped, so the workshop sees it.
  expect(page).toContain('|Duela sencilla · Nogal|— 4 duelas, 3 barras|Barra 1: 620.0 cm · sobrante -15.3 cm|');
  expect(page).toContain('|Duela sencilla: el corte de 620.00 cm excede la barra útil de 605.00 cm.|');
  // The two short cuts share the last bar: 605 - 600 - 2 × 0.3 = 4.4.
  expect(page).toContain('|Barra 3: 300.0 + 300.0 cm · sobrante 4.4 cm|');
});

/**
 * The order of the keys matters. The default measurement stands before the spread, so a test can
 * override it through data, while the language and the empty glass list stand after it and are
 * fixed.
 */
const buildCuttingOrder = (data: PdfData) =>
  buildAlumineroHtml({
    measurementPreferences: DEFAULT_MEASUREMENT_PREFERENCES,
    ...data,
    language: 'es',
    vidriosPorPieza: [],
  });

// Of two equal windows in two finishes nobody could tell which to cut from which bars.
test.each([
  ['cut sheet', buildCutSheetHtml],
  ['cutting order', buildCuttingOrder],
  ['workshop quotation', buildHtml],
  ['message', buildShareText],
])('where finishes differ each piece names its own: %s', (_, build) => {
  const headOfFirst = (second: string) => {
    const pieces = [fixturePiece({ colorAluminio: 'blanco' }), fixturePiece({ id: '2', colorAluminio: second })];
    // Cuts out the text from the first head to the second. Without this the finish named by piece
    // 2 could satisfy the check meant for piece 1.
    return /Pieza 1:[^]*Pieza 2:/.exec(textsOf(build(fixtureData(pieces))))?.[0];
  };
  expect(headOfFirst('nogal')).toContain('Blanco');
  // Both pieces are blanco here, so the finish is no longer needed to tell them apart and the head
  // leaves it out.
  expect(headOfFirst('blanco')).not.toContain('Blanco');
});

// Screens may show eighths: of 150 cm they would leave out 1.4 mm.
test.each([buildCutSheetHtml, buildCuttingOrder, buildHtml, buildShareText])(
  'a paper with cuts measures in sixteenths at least: %o',
  (build) => {
    const page = build(fixtureData([fixturePiece()], { measurementPreferences: { unit: 'in', inchPrecision: 8 } }));
    // 150 cm is 59.055 inches, which is 59 1/16 to the nearest sixteenth but 59 to the nearest
    // eighth. The group after Riel accepts both the cell border of the papers and the colon of the
    // message.
    expect(textsOf(page)).toMatch(/59 1\/16″ × 47 1\/4″.*\bRiel(\||: )59 1\/16/);
  },
);

// They are charged: who isn't asked for them makes none.
test.each([
  ['cut sheet', buildCutSheetHtml],
  ['cutting order', buildCuttingOrder],
  ['workshop quotation', buildHtml],
  ["client's quotation", buildClientHtml],
])('each piece asks for the insect screens of all its units: %s', (_, build) => {
  const page = build(fixtureData([fixturePiece({ cantidad: 3, mosquiteroCantidad: 2 }), fixturePiece()]));
  // Two screens for each of 3 units make 6. Comparing the whole list of matches also proves that
  // the second piece, which has none, prints no line for them.
  expect(textsOf(page).match(/\d+ mosquitero\(s\)/g)).toEqual(['6 mosquitero(s)']);
});
