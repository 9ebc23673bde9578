import { drawnLeafSize } from '@/lib/diagrams/leaf-size';
import type { GridBarType, GridConfig } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import { clamp } from '@/lib/records/clamp';

/** A muntin in fractions of the pane: where it lies across its direction, and from where to where it runs. */
export interface GridLine {
  type: GridBarType;
  at: number;
  from: number;
  to: number;
}

/** The muntins of an older grid, which says only how many there are and where. */
export function countedGrid(piece: QuotePiece, grid: GridConfig): GridLine[] {
  const { rows, columns } = gridPlaces(piece, grid);
  const lying = rows.map((at): GridLine => ({ type: 'H', at, from: 0, to: 1 }));
  if (grid.firstType !== 'V') {
    const pieces = spans(rows);
    return [...lying, ...columns.flatMap((at) => pieces.map((span): GridLine => ({ type: 'V', at, ...span })))];
  }
  const standing = columns.map((at): GridLine => ({ type: 'V', at, from: 0, to: 1 }));
  return [...standing, ...(grid.hPerSection?.length ? barsPerSection(piece, grid, grid.hPerSection, columns) : lying)];
}

/** Where the muntins lie, as fractions of the leaf. */
export function gridPlaces(piece: QuotePiece, grid: GridConfig): { rows: number[]; columns: number[] } {
  const leaf = drawnLeafSize(piece);
  return {
    rows: places(grid.intermediosH, grid.posicionesH, leaf.heightCm),
    columns: places(grid.intermediosV, grid.posicionesV, leaf.widthCm),
  };
}

/** The parts between neighbouring places, from edge to edge. */
export function spans(at: readonly number[]): { from: number; to: number }[] {
  const edges = [0, ...at, 1];
  return edges.slice(1).map((to, index) => ({ from: edges[index] ?? 0, to }));
}

const places = (count: number, stored: readonly number[] | undefined, lengthCm: number): number[] =>
  Array.from({ length: count }, (_, index) => {
    const position = stored?.[index];
    return position === undefined ? (index + 1) / (count + 1) : fraction(position, lengthCm);
  });

const fraction = (position: number, lengthCm: number) => clamp(position / Math.max(1, lengthCm), 0, 1);

/** Each section between two uprights takes its bars from one list of heights, the leftmost first. */
function barsPerSection(piece: QuotePiece, grid: GridConfig, counts: number[], columns: number[]): GridLine[] {
  const heights = [...(grid.posicionesH ?? [])].sort((a, b) => a - b);
  return spans(columns).flatMap((section, index) => {
    const count = counts[index] ?? 0;
    return Array.from({ length: count }, (_, bar): GridLine => {
      const height = heights.shift();
      const at = height === undefined ? (bar + 1) / (count + 1) : fraction(height, drawnLeafSize(piece).heightCm);
      return { type: 'H', at, ...section };
    });
  });
}
