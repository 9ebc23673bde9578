/*
 * Checks how stored grids become bars by leaf: which grid wins, how missing positions are filled
 * in, and how fractions turn into centimetres.
 */
import { expect, test } from 'vitest';
import type { GridConfig } from '@/lib/engine/types';
import { gridForPiece } from './leaf-grid';

/**
 * The piece below has two leaves of 60 by 150 cm, so two lying bars fall at 50 and 100 and the
 * upright one at 30.
 */
const grid: GridConfig = { intermediosH: 2, intermediosV: 1, firstType: 'H' };
const piece = { producto: 'ventana_corrediza', ancho: 120, alto: 150, hojas: 2 } as const;

test('a common grid reaches every leaf, lying bars first, evenly spread where no positions are stored', () => {
  const bars = [
    { type: 'H', position: 50, order: 0 },
    { type: 'H', position: 100, order: 1 },
    { type: 'V', position: 30, order: 2 },
  ];
  expect(gridForPiece({ ...piece, gridConfig: grid })).toEqual({ 0: bars, 1: bars });
  // A stored list outweighs the count, so one lying bar remains of two. The empty list counts as
  // none, which puts the upright bar in the middle of 120 cm.
  const measured = gridForPiece({ ...piece, hojas: 1, gridConfig: { ...grid, posicionesH: [20], posicionesV: [] } });
  expect(measured?.[0]?.map((bar) => bar.position)).toEqual([20, 60]);
});

test('grids of single leaves go before the common one, even when there are none', () => {
  expect(Object.keys(gridForPiece({ ...piece, gridConfig: grid, gridPerSheet: { 1: grid } }) ?? {})).toEqual(['1']);
  expect(gridForPiece({ ...piece, gridConfig: grid, gridPerSheet: {} })).toBeUndefined();
  expect(gridForPiece(piece)).toBeUndefined();
});

test('a bar of a free layout keeps its region and gets its place in centimetres', () => {
  const bar = { id: 'a', type: 'V' as const, positionRatio: 0.25, order: 3, parentRegionId: 'root/1' };
  const bars = gridForPiece({ ...piece, gridConfig: { ...grid, regionalBars: [bar] } });
  // A quarter of the leaf's 60 cm is 15, and the stored order 3 isn't renumbered.
  expect(bars?.[1]).toEqual([{ ...bar, position: 15 }]);
});
