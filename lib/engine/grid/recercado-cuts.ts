import { cut, joinEqualCuts } from '../cuts/cut-line';
import { gridColumns } from './grid-columns';
import { handDrawnBars } from './grid-layout';
import { buildGridTopology } from './grid-topology';
import type { CutLine, GridBarType, RegionalBar } from '../types';

/** The face of a barrotillo, in centimetres. */
const BARROTILLO = 2;

/** The grid of one leaf of a series: a frame that is set into it ("Resercado"), and the muntins inside that frame. */
export function calcCortesBarrotilloResercado(
  width: number,
  height: number,
  intermediosH: number,
  intermediosV: number,
  leafIndex: number,
  firstType: GridBarType = 'H',
  hPerSection?: number[],
  posicionesV?: number[],
  regionalBars?: RegionalBar[],
): CutLine[] {
  const leaf = { width, height, tag: leafTag(leafIndex) };
  const bars = handDrawnBars(regionalBars);
  const grid = { intermediosH, intermediosV, hPerSection, posicionesV };
  return [
    cut(`Resercado vertical ${leaf.tag}`, height, 2),
    cut(`Resercado horizontal ${leaf.tag}`, width, 2),
    ...(bars ? drawnBars(bars, leaf) : countedBars(grid, firstType, leaf)),
  ].filter(({ cantidad }) => cantidad > 0);
}

/** Ends the label of every bar, so that the workshop knows the leaf. */
export const leafTag = (leafIndex: number): string => `(hoja ${leafIndex + 1})`;

interface RecercadoLeaf {
  width: number;
  height: number;
  tag: string;
}

type Grid = Parameters<typeof gridColumns>[0];

/** Each bar is a face shorter than the region that it splits, except for a vertical from frame to frame. */
function drawnBars(bars: readonly RegionalBar[], { width, height, tag }: RecercadoLeaf): CutLine[] {
  const cuts = buildGridTopology(bars, width, height).divisions.map(({ type, parentBounds }) => {
    const { left, top, right, bottom } = parentBounds;
    if (type === 'H') return cut(`Barrotillo horizontal ${tag}`, Math.max(0, right - left - BARROTILLO), 1);
    const isWholeLeaf = left === 0 && top === 0 && right === width && bottom === height;
    return cut(`Barrotillo vertical ${tag}`, Math.max(0, bottom - top - (isWholeLeaf ? 0 : BARROTILLO)), 1);
  });
  return joinEqualCuts(cuts.filter(({ medida }) => medida > 0));
}

const countedBars = (grid: Grid, firstType: GridBarType, leaf: RecercadoLeaf): CutLine[] =>
  firstType === 'V' && grid.intermediosV > 0 ? throughVerticals(grid, leaf) : throughHorizontals(grid, leaf);

function throughHorizontals({ intermediosH, intermediosV }: Grid, { width, height, tag }: RecercadoLeaf): CutLine[] {
  const rows = intermediosH + 1;
  return [
    cut(`Barrotillo horizontal ${tag}`, Math.max(0, width - BARROTILLO), intermediosH),
    cut(`Barrotillo vertical ${tag}`, Math.max(0, height - BARROTILLO * rows) / rows, intermediosV * rows),
  ];
}

function throughVerticals(grid: Grid, { width, height, tag }: RecercadoLeaf): CutLine[] {
  return [
    cut(`Barrotillo vertical ${tag}`, height, grid.intermediosV),
    ...gridColumns(grid, width, BARROTILLO).map((column, index) =>
      cut(`Barrotillo horizontal ${tag} sec${index + 1}`, column.width, column.horizontals),
    ),
  ];
}
