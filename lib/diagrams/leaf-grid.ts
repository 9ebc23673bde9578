import type { GridBarType, GridConfig } from '@/lib/engine/types';
import type { QuotePiece, QuoteState } from '@/lib/quote/types';
import type { DiagramGridBar, DiagramGridBars } from './types';

type GriddedPiece = Pick<QuotePiece | QuoteState, 'ancho' | 'alto' | 'hojas' | 'gridConfig' | 'gridPerSheet'>;

interface LeafSize {
  width: number;
  height: number;
}

/** The muntin bars of every leaf as drawings take them; nothing for a piece without a grid. */
export function gridForPiece(piece: GriddedPiece): DiagramGridBars | undefined {
  const leaf = { width: piece.ancho / Math.max(1, piece.hojas), height: piece.alto };
  const bars = gridsByLeaf(piece).map(([index, grid]) => [index, barsFromGrid(grid, leaf)]);
  return bars.length > 0 ? Object.fromEntries(bars) : undefined;
}

/** A grid for single leaves goes before the common one, even when it leaves all of them plain. */
function gridsByLeaf({ gridPerSheet, gridConfig, hojas }: GriddedPiece): [number, GridConfig][] {
  if (gridPerSheet) return Object.entries(gridPerSheet).map(([index, grid]) => [Number(index), grid]);
  if (!gridConfig) return [];
  return Array.from({ length: hojas }, (_, index) => [index, gridConfig]);
}

function barsFromGrid(grid: GridConfig, leaf: LeafSize): DiagramGridBar[] {
  if (grid.regionalBars?.length) {
    return grid.regionalBars.map((bar) => ({
      ...bar,
      position: bar.positionRatio * (bar.type === 'H' ? leaf.height : leaf.width),
    }));
  }
  const bars = [
    ...straightBars('H', grid.posicionesH, grid.intermediosH, leaf.height),
    ...straightBars('V', grid.posicionesV, grid.intermediosV, leaf.width),
  ];
  return bars.map((bar, order) => ({ ...bar, order }));
}

/** Where no positions are stored the bars are evenly spread. */
function straightBars(type: GridBarType, stored: number[] | undefined, count: number, length: number) {
  const positions = stored?.length
    ? stored
    : Array.from({ length: count }, (_, index) => (length * (index + 1)) / (count + 1));
  return positions.map((position) => ({ type, position }));
}
