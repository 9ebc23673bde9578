/*
 * Describes a leaf as columns, each with its clear width and its number of horizontals. Both come
 * from lists with one entry more than there are verticals, matched by place from the left. A
 * stored list of another length is ignored, and an even spread or the common count takes over.
 */
import type { GridConfig } from '../types';

interface GridColumn {
  /** Clear of the bars beside it, in centimetres. */
  width: number;
  horizontals: number;
}

type ColumnGrid = Pick<GridConfig, 'intermediosH' | 'intermediosV' | 'hPerSection' | 'posicionesV'>;

/** The columns of a leaf whose verticals run through, from the left. */
export function gridColumns(grid: ColumnGrid, leafWidth: number, barWidth: number): GridColumn[] {
  const { intermediosH, intermediosV: verticals, hPerSection } = grid;
  // One vertical needs two entries. A stored 0 is kept, as only a missing entry falls back to
  // intermediosH.
  const horizontals = hPerSection?.length === verticals + 1 ? hPerSection : undefined;
  return columnWidths(grid, leafWidth, barWidth).map((width, column) => ({
    width,
    horizontals: horizontals?.[column] ?? intermediosH,
  }));
}

function columnWidths({ intermediosV: verticals, posicionesV }: ColumnGrid, leafWidth: number, barWidth: number) {
  if (posicionesV?.length !== verticals) {
    // A leaf of 100 with one bar of 4 gives two columns of 48.
    return Array.from({ length: verticals + 1 }, () => (leafWidth - verticals * barWidth) / (verticals + 1));
  }
  const edges = [0, ...[...posicionesV].sort((a, b) => a - b), leafWidth];
  // Bars closer together than they are wide leave 0, not a negative width.
  return edges.slice(1).map((edge, column) => Math.max(0, edge - (edges[column] ?? 0) - barWidth));
}
