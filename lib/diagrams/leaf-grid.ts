import type { GridBarType, GridConfig } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import { drawnLeafSize, type LeafSize } from './leaf-size';
import type { DiagramGridBar, DiagramGridBars } from './types';

type GriddedPiece = Pick<
  QuotePiece,
  'producto' | 'ancho' | 'alto' | 'hojas' | 'compositeConfig' | 'gridConfig' | 'gridPerSheet'
>;

/** The muntin bars of every leaf as drawings take them; nothing for a piece without a grid. */
export function gridForPiece(piece: GriddedPiece): DiagramGridBars | undefined {
  const leaf = drawnLeafSize(piece);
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
      position: bar.positionRatio * (bar.type === 'H' ? leaf.heightCm : leaf.widthCm),
    }));
  }
  const bars = [
    ...straightBars('H', grid.posicionesH, grid.intermediosH, leaf.heightCm),
    ...straightBars('V', grid.posicionesV, grid.intermediosV, leaf.widthCm),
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
