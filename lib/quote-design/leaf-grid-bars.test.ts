/*
 * Takes grids through storing and restoring: bars become counts and positions, and these become
 * bars again. The first test makes the whole round trip with an automatic grid, while the second
 * checks each direction on its own for verticals that run through. They share one leaf, whose
 * exterior is larger than its opening, so a position that wasn't converted between the two would
 * show.
 */
import { expect, test } from 'vitest';
import type { GridConfig, RegionalBar } from '@/lib/engine/types';
import { distributeAutomaticGrid } from './automatic-grid';
import { restoreLegacyGridBars } from './restored-grid-bars';
import { buildStoredGridConfig } from './stored-grid';

const LEAF = {
  ancho: 100,
  alto: 150,
  anchoExterior: 105,
  altoExterior: 160,
  separatorWidth: 3.6,
  separatorHeight: 3.6,
  glassIncrease: 0,
};

const placesOf = (bars: readonly RegionalBar[] = []) =>
  bars.map(({ id, order, parentRegionId, positionRatio }) => [id, order, parentRegionId, positionRatio.toFixed(4)]);

test('an automatic grid is stored by its muntins, and comes back from their counts and positions alone', () => {
  const bars = distributeAutomaticGrid(1, 2, [LEAF], 7)[0] ?? [];
  expect(placesOf(bars)).toEqual([
    ['H-auto-1-0-7', 1, 'root', '0.5000'],
    ['V-auto-1-0-7-0', 2, 'root/0', '0.3273'],
    ['V-auto-1-0-7-1', 2, 'root/1', '0.3273'],
    ['V-auto-2-0-7-0', 3, 'root/0', '0.6727'],
    ['V-auto-2-0-7-1', 3, 'root/1', '0.6727'],
  ]);
  // Stored positions count in the exterior: half of 160 is 80, and 0.3273 of 105 is 34.37.
  const { regionalBars, ...stored } = buildStoredGridConfig(bars, LEAF);
  expect(stored).toEqual({
    intermediosH: 1,
    intermediosV: 2,
    posicionesH: [80],
    posicionesV: [34.37, 70.63],
    firstType: 'H',
  });
  expect(restoreLegacyGridBars({ ...stored, regionalBars }, LEAF, 0)).toEqual(bars);
  // Without its bars the grid gets other ids but the same regions, order and ratios: 34.37 × 100 /
  // 105 is 32.73 in an opening of 100.
  expect(placesOf(restoreLegacyGridBars(stored, LEAF, 0))).toEqual([
    ['H-legacy-0-0-0', 1, 'root', '0.5000'],
    ['V-legacy-0-0-0', 2, 'root/0', '0.3273'],
    ['V-legacy-0-0-1', 2, 'root/1', '0.3273'],
    ['V-legacy-0-1-0', 3, 'root/0', '0.6727'],
    ['V-legacy-0-1-1', 3, 'root/1', '0.6727'],
  ]);
});

test('where verticals run through, horizontals are stored and restored column by column', () => {
  const bar = (id: string, positionRatio: number, order: number, parentRegionId = 'root'): RegionalBar => ({
    id,
    logicalId: id[0] === 'H' ? 'H' : id,
    type: id[0] === 'H' ? 'H' : 'V',
    positionRatio,
    order,
    parentRegionId,
  });
  // Two pieces of one muntin were moved apart, and a third lies deeper than a column.
  const bars = [
    bar('V', 0.5, 1),
    bar('H1', 0.2, 2, 'root/1'),
    bar('H2', 0.4, 3, 'root/1'),
    bar('H3', 0.6, 4, 'root/0/0'),
  ];
  // H3 lies in root/0/0, so it isn't counted for column 0; 96 is its 0.6 of the exterior height of
  // 160.
  expect(buildStoredGridConfig(bars, LEAF)).toMatchObject({
    intermediosH: 1,
    posicionesH: [96],
    firstType: 'V',
    hPerSection: [0, 2],
  });

  // Three stored positions outweigh the count of 9, and the third is dropped below because the
  // columns hold only two.
  const columns: GridConfig = { intermediosH: 9, intermediosV: 1, posicionesH: [16, 32, 48], firstType: 'V' };
  const regions = (config: GridConfig) =>
    restoreLegacyGridBars(config, LEAF, 2).map(({ logicalId, parentRegionId }) => `${logicalId} ${parentRegionId}`);
  expect(regions({ ...columns, hPerSection: [0, 2] })).toEqual([
    'V-legacy-2-0 root',
    'H-legacy-2-0 root/1',
    'H-legacy-2-1 root/1',
  ]);
  // Counts that are all 0 are ignored: one vertical and three horizontals in two parts each make
  // 7.
  expect(regions({ ...columns, hPerSection: [0, 0] })).toHaveLength(7);
});
