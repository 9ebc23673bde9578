/*
 * Checks the cut sheet as text, with cells set apart by bars: the cuts of a piece first, then the
 * planks that several pieces cut from common bars. The samples are small enough to work out the
 * expected numbers by hand.
 */
import { expect, test } from 'vitest';
import type { PanelFillArea } from '@/lib/engine/types';
import { buildCutSheetHtml } from './cut-sheet';
import { fixtureData, fixturePiece, textsOf } from './document-fixture';

/**
 * Each unit of such an area, 25 high, takes two planks of its width, which is why the counts
 * expected below are double the cantidad.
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
  // For three units one Riel becomes 3 and two Jamba become 6.
  expect(page).toContain('|Profile|Measurement (cm)|Quantity|Riel|150|3|Jamba|118.4|6|');
  expect(page).toContain('|Felpa|—|24|Cortar Duela sencilla horizontal (Nogal)|70|6|');
  // Six planks of 70 cm make 420 cm, which fits on one bar.
  expect(page).toContain('|Duela sencilla · Nogal|— 6 duelas, 1 barras|');
  expect(page).not.toContain('$');
});

test('pieces with the same planks share bars, and a plank that no bar holds is named', () => {
  const pieces = [
    fixturePiece(ofPlanks),
    fixturePiece({ id: '2', ...ofPlanks }),
    // Its grid has planks; the piece itself is of glass and takes no part in the shared bars.
    fixturePiece({ id: '3' }),
  ];
  const panelFillAreas = [planks('1', 300, 1), planks('2', 620, 1), planks('3', 40, 1)];
  const page = textsOf(buildCutSheetHtml(fixtureData(pieces, { panelFillAreas })));
  expect(page).toContain('|Cortar Duela horizontal (Blanco)|40|2|');
  // The usable bar is 610 cm, so a cut of 620 gets a bar to itself and leaves -10. Piece 3 adds
  // nothing to the four planks.
  expect(page).toContain('|Duela sencilla · Nogal|— 4 duelas, 3 barras|Barra 1: 620.0 cm · sobrante -10.0 cm|');
  expect(page).toContain('|Duela sencilla: el corte de 620.00 cm excede la barra útil de 610.00 cm.|');
  expect(page).toContain('|Barra 3: 300.0 + 300.0 cm · sobrante 10.0 cm|');
});
