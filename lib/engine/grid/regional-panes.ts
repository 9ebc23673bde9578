import { roundTo } from '@/lib/records/rounding';
import type { LeafLayout, RegionalBar } from '../types';
import { getGridClearRegions } from './grid-topology';
import type { GridLeafOpeningMetrics } from './grid-types';

export interface RegionalPane {
  ancho: number;
  alto: number;
  /** Of its top left corner among all edges of the leaf's panes, from 0. */
  fila: number;
  columna: number;
  /** From the centres of the bars around it. */
  layout: LeafLayout;
}

type BarredOpening = Omit<GridLeafOpeningMetrics, 'anchoExterior' | 'altoExterior'>;

interface DrawnPane extends RegionalPane {
  /** Between the bars that part it from the others. */
  regionId: string;
}

/** The panes between bars that lie freely, row by row. */
export const regionalPanes = (bars: readonly RegionalBar[], opening: BarredOpening): DrawnPane[] =>
  drawnPanes(bars, opening).sort((a, b) => a.fila - b.fila || a.columna - b.columna);

/** The same panes as the grid editor numbers them: all parts of one region before those of the next. */
export function drawnPanes(bars: readonly RegionalBar[], opening: BarredOpening): DrawnPane[] {
  const { ancho: width, alto: height, separatorWidth, separatorHeight, glassIncrease } = opening;
  const regions = getGridClearRegions(bars, width, height, separatorWidth, separatorHeight);
  const rows = rankOfEdges(regions.map(({ bounds }) => bounds.top));
  const columns = rankOfEdges(regions.map(({ bounds }) => bounds.left));
  return regions.map(({ id, ancho, alto, bounds }) => ({
    regionId: id,
    ancho: roundTo(ancho + glassIncrease, 2),
    alto: roundTo(alto + glassIncrease, 2),
    fila: rows(bounds.top),
    columna: columns(bounds.left),
    layout: {
      left: bounds.left / Math.max(1, width),
      top: bounds.top / Math.max(1, height),
      width: (bounds.right - bounds.left) / Math.max(1, width),
      height: (bounds.bottom - bounds.top) / Math.max(1, height),
    },
  }));
}

/** Under which the quotation keeps what fills a pane. */
export const sectionKeyOf = (leafIndex: number, { fila, columna }: Pick<RegionalPane, 'fila' | 'columna'>): string =>
  `${leafIndex}-${fila}-${columna}`;

/** Follows the material in a pane's name. */
export const sectionPlace = (leafIndex: number, { fila, columna }: Pick<RegionalPane, 'fila' | 'columna'>): string =>
  `hoja ${leafIndex + 1}, sección ${fila + 1}-${columna + 1}`;

/** Edges of neighbouring regions that look the same may differ in the last binary digit. */
function rankOfEdges(edges: number[]): (edge: number) => number {
  const distinct = [...new Set(edges.map((edge) => roundTo(edge, 2)))].sort((a, b) => a - b);
  const ranks = new Map(distinct.map((edge, rank) => [edge, rank]));
  return (edge) => ranks.get(roundTo(edge, 2)) ?? 0;
}
