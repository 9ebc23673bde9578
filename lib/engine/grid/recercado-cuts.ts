import { cut, joinEqualCuts } from '../cuts/cut-line';
import { gridColumns } from './grid-columns';
import { handDrawnBars } from './grid-layout';
import { buildGridTopology, clearGridRegion, GRID_ROOT_REGION_ID, parentRegionOf } from './grid-topology';
import type { ClearGridRegion, GridTopology } from './grid-types';
import { drawnRecercado, type RecercadoSize } from './recercado-size';
import type { CutLine, GridBarType, GridConfig, GridPerSheet, GridSystem1400, RegionalBar } from '../types';

/** The face of a barrotillo, in centimetres. */
const BARROTILLO = 2;

/**
 * The grids of the leaves of a series: a frame that is set into each ("Resercado"), and the muntins inside that frame. A
 * product that takes no such frame has none.
 */
export function recercadoCuts(
  inner: RecercadoSize | null,
  gridPerSheet: GridPerSheet,
  system: GridSystem1400 | null,
): CutLine[] {
  if (!inner) return [];
  return Object.entries(gridPerSheet)
    .flatMap(([index, grid]) => {
      const leaf = { width: inner.ancho, height: inner.alto, tag: leafTag(Number(index)) };
      const bars = handDrawnBars(grid.regionalBars);
      return [
        cut(`Resercado vertical ${leaf.tag}`, leaf.height, 2),
        cut(`Resercado horizontal ${leaf.tag}`, leaf.width, 2),
        ...(bars ? drawnBars(bars, leaf, system) : countedBars(grid, leaf)),
      ];
    })
    .filter(({ cantidad }) => cantidad > 0);
}

/** Of one leaf. */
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
  system: GridSystem1400 | null = null,
): CutLine[] {
  const grid: GridConfig = { intermediosH, intermediosV, firstType, hPerSection, posicionesV, regionalBars };
  return recercadoCuts({ ancho: width, alto: height }, { [leafIndex]: grid }, system);
}

/** Ends the label of every bar, so that the workshop knows the leaf. */
export const leafTag = (leafIndex: number): string => `(hoja ${leafIndex + 1})`;

interface RecercadoLeaf {
  width: number;
  height: number;
  tag: string;
}

/** Each bar is as long as the gap that it splits; only a vertical from frame to frame reaches into the frame. */
function drawnBars(bars: readonly RegionalBar[], leaf: RecercadoLeaf, system: GridSystem1400 | null): CutLine[] {
  const { border, muntin } = drawnRecercado(system);
  const drawing = { width: leaf.width - border, height: leaf.height - border, muntin };
  const topology = buildGridTopology(bars, drawing.width, drawing.height);
  const gaps = gapsBetweenMuntins(topology, drawing, leaf);
  const cuts = topology.divisions.map((bar) => {
    const region = parentRegionOf(bar);
    const { ancho = 0, alto = 0 } = gaps.get(region) ?? {};
    if (bar.type === 'H') return cut(`Barrotillo horizontal ${leaf.tag}`, Math.max(0, ancho), 1);
    const length = region === GRID_ROOT_REGION_ID ? leaf.height : Math.max(0, alto);
    return cut(`Barrotillo vertical ${leaf.tag}`, length, 1);
  });
  return joinEqualCuts(cuts.filter(({ medida }) => medida > 0));
}

type Gap = Pick<ClearGridRegion, 'ancho' | 'alto'>;

/**
 * The gap of every region. The drawing takes frame and muntins wider or narrower than they are: in each part of the leaf
 * its gaps grow or shrink by the same length, until they fill what the muntins leave. So equal rows stay equal.
 */
function gapsBetweenMuntins(
  { allRegions, divisions }: GridTopology,
  drawing: { width: number; height: number; muntin: number },
  frame: Pick<RecercadoLeaf, 'width' | 'height'>,
): Map<string, Gap> {
  const whole = { ancho: frame.width - BARROTILLO, alto: frame.height - BARROTILLO };
  const gaps = new Map<string, Gap>([[GRID_ROOT_REGION_ID, whole]]);
  // A region comes before its parts.
  for (const { id } of allRegions) {
    const gap = gaps.get(id);
    const split = divisions.filter((bar) => parentRegionOf(bar) === id);
    if (!gap || !split[0]) continue;
    const side = split[0].type === 'H' ? 'alto' : 'ancho';
    const parts = allRegions
      .filter(({ parentRegionId }) => parentRegionId === id)
      .map((part) => clearGridRegion(part, drawing.width, drawing.height, drawing.muntin, drawing.muntin));
    const drawn = parts.reduce((sum, part) => sum + part[side], 0);
    const growth = (gap[side] - split.length * BARROTILLO - drawn) / parts.length;
    for (const part of parts) gaps.set(part.id, { ...gap, [side]: part[side] + growth });
  }
  return gaps;
}

const countedBars = (grid: GridConfig, leaf: RecercadoLeaf): CutLine[] =>
  grid.firstType === 'V' && grid.intermediosV > 0 ? throughVerticals(grid, leaf) : throughHorizontals(grid, leaf);

function throughHorizontals(
  { intermediosH, intermediosV }: GridConfig,
  { width, height, tag }: RecercadoLeaf,
): CutLine[] {
  const rows = intermediosH + 1;
  return [
    cut(`Barrotillo horizontal ${tag}`, Math.max(0, width - BARROTILLO), intermediosH),
    cut(`Barrotillo vertical ${tag}`, Math.max(0, height - BARROTILLO * rows) / rows, intermediosV * rows),
  ];
}

function throughVerticals(grid: GridConfig, { width, height, tag }: RecercadoLeaf): CutLine[] {
  return [
    cut(`Barrotillo vertical ${tag}`, height, grid.intermediosV),
    ...gridColumns(grid, width, BARROTILLO).map((column, index) =>
      cut(`Barrotillo horizontal ${tag} sec${index + 1}`, column.width, column.horizontals),
    ),
  ];
}
