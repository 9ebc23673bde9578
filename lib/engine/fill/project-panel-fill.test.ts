/*
 * Checks how the planks of several pieces are grouped before they are priced. Pieces share bars
 * when type and finish match, and in the second function also the charge method, so the same
 * pieces give different totals.
 */
import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { calcProjectPanelFill, calcProjectPanelFillByPieceMethod, type FilledPiece } from './project-panel-fill';

const area = { ancho: 100, alto: 25 };
/**
 * Piece 1 names no method and counts as linear, piece 2 names no finish and counts as blanco.
 * Areas without a material count as planks here.
 */
const pieces: FilledPiece[] = [
  { piezaId: '1', panelFillType: 'duela_sencilla', panelFillColor: 'nogal', panelFillAreas: [area] },
  { piezaId: '2', panelFillType: 'duela_sencilla', panelFillAreas: [area], panelFillChargeMethod: 'bars' },
  {
    piezaId: '3',
    panelFillType: 'duela_sencilla',
    panelFillColor: 'nogal',
    panelFillAreas: [area, { ...area, material: 'vidrio' }],
    panelFillChargeMethod: 'bars',
  },
  { piezaId: '4', panelFillType: 'vidrio', panelFillAreas: [area] },
];

test('pieces with the same planks share bars, and glass beside planks takes none', () => {
  const fill = calcProjectPanelFill(pieces, DEFAULT_SETTINGS, 'bars');
  expect(fill.groups.map(({ color, totalDuelas, totalBars }) => [color, totalDuelas, totalBars])).toEqual([
    ['nogal', 4, 1],
    ['blanco', 2, 1],
  ]);
  expect(fill.groups[0]?.cuts.map(({ piezaId }) => piezaId)).toEqual(['1', '3']);
  // The method passed in overrides those of the pieces: one nogal bar at 900 and one blanco bar at
  // 600 make 1500.
  expect(fill).toMatchObject({ totalBars: 2, totalDuelas: 6, totalLinear: 6, barsCost: 1500, selectedCost: 1500 });
});

test('each piece charged in its own way shares bars only with its like', () => {
  const fill = calcProjectPanelFillByPieceMethod(pieces, DEFAULT_SETTINGS);
  // Linear groups come first. Piece 1 pays 200 / 610 of a 900 bar, which is 295.08, and piece 3 no
  // longer shares that bar but pays for a whole one.
  expect(fill.groups.map(({ color, method, selectedCost }) => [color, method, selectedCost])).toEqual([
    ['nogal', 'linear', 295.08],
    ['blanco', 'bars', 600],
    ['nogal', 'bars', 900],
  ]);
  expect(fill.selectedCost).toBe(1795.08);
});
