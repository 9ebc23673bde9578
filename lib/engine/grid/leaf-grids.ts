import type { ConfiguredPiece } from '../piece-types';
import type { GridConfig, GridPerSheet } from '../types';

/** The leaves that have bars, by their index. A grid for single leaves goes before the common one. */
export function gridsOfLeaves(
  { gridPerSheet, gridConfig }: Pick<ConfiguredPiece, 'gridPerSheet' | 'gridConfig'>,
  leaves: number,
): Map<number, GridConfig> {
  const grids = Array.from({ length: leaves }, (_, index): [number, GridConfig | null | undefined] => [
    index,
    gridPerSheet ? gridPerSheet[index] : gridConfig,
  ]);
  return new Map(grids.filter((entry): entry is [number, GridConfig] => hasBars(entry[1])));
}

/** Without the leaves that have none. */
export const withBars = (gridPerSheet: GridPerSheet): GridPerSheet =>
  Object.fromEntries(Object.entries(gridPerSheet).filter(([, grid]) => hasBars(grid)));

const hasBars = (grid: GridConfig | null | undefined): boolean =>
  Boolean(grid && (grid.intermediosH > 0 || grid.intermediosV > 0));

/** National windows and light doors have muntins that part their panes; other lines lay theirs on the glass. */
export const hasPartingMuntins = ({ producto, linea }: Pick<ConfiguredPiece, 'producto' | 'linea'>): boolean =>
  producto === 'puerta_abatible' || (producto === 'ventana_corrediza' && linea !== 'serie_4600');
