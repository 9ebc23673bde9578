import { joinEqualCuts } from '../cuts/cut-line';
import { withGridProfileColor } from '../door-accessories';
import { fixedPanelsOf, openingPart } from '../cuts/fixed-panels';
import { leafConfig } from '../cuts/leaf-config';
import { gridSystemOf } from './grid-openings';
import { gridsOfLeaves, hasPartingMuntins } from './leaf-grids';
import { calcCortesIntermedio } from './muntin-cuts';
import type { ConfiguredPiece } from '../piece-types';
import { leavesOf } from '../cuts/product-cuts';
import { frameBeads1400 } from './pilastra-cuts';
import { calcCortesBarrotilloResercado } from './recercado-cuts';
import { calcMedidasRecercadoPorProducto } from './recercado-size';
import { calcCortesIntermedioSeries, combinarCortesConCuadriculaSerie1400, hasPilastras } from './series-grid-cuts';
import type { CutLine, GridConfig } from '../types';

/** The cut list with the bars of the leaves' grids, in the grid's own finish. */
export function withGridCuts(cuts: CutLine[], piece: ConfiguredPiece): CutLine[] {
  const { producto, linea, ancho, alto, hojas, gridProfileColor } = piece;
  if (producto === 'ventana_fija' || producto === 'cancel_bano' || producto === 'custom_line') return cuts;
  const grids = gridsOfLeaves(piece, leavesOf(piece));
  if (grids.size === 0) return cuts;
  const inItsFinish = (gridCuts: CutLine[]) => withGridProfileColor(gridCuts, gridProfileColor);

  if (hasPartingMuntins(piece)) return [...cuts, ...inItsFinish(muntinCuts(piece, grids))];
  if (linea === 'serie_4600') return [...cuts, ...inItsFinish(series4600GridCuts(piece, grids))];
  const system = gridSystemOf(piece);
  const gridCuts = calcCortesIntermedioSeries(producto, ancho, alto, hojas, Object.fromEntries(grids), system);
  const frameBeads = hasPilastras(producto, system)
    ? [...grids.keys()].flatMap((leaf) => frameBeads1400(producto, ancho, alto, hojas, leaf))
    : [];
  return combinarCortesConCuadriculaSerie1400(cuts, inItsFinish([...gridCuts, ...frameBeads]), producto, system);
}

function series4600GridCuts(piece: ConfiguredPiece, grids: ReadonlyMap<number, GridConfig>): CutLine[] {
  const { width, height } = openingPart(piece);
  const inner = calcMedidasRecercadoPorProducto(piece.producto, width, height, piece.hojas, piece.linea);
  if (!inner) return [];
  return [...grids].flatMap(([leaf, grid]) =>
    calcCortesBarrotilloResercado(
      inner.ancho,
      inner.alto,
      grid.intermediosH,
      grid.intermediosV,
      leaf,
      grid.firstType,
      grid.hPerSection,
      grid.posicionesV,
      grid.regionalBars,
    ),
  );
}

/** National windows and light doors. Leaves with the same plain grid share their lines. */
function muntinCuts(piece: ConfiguredPiece, grids: ReadonlyMap<number, GridConfig>): CutLine[] {
  const { producto, ancho, alto, pulgadas, hojas, horizontalProfiles } = piece;
  const { above, below, left, right } = fixedPanelsOf(piece);
  const cutsOf = (grid: GridConfig, leaf?: number) =>
    calcCortesIntermedio(
      ancho,
      alto,
      grid.intermediosH,
      grid.intermediosV,
      pulgadas,
      hojas,
      producto,
      above + below,
      left + right,
      leafConfig(piece),
      grid.firstType,
      grid.hPerSection,
      grid.posicionesV,
      leaf === undefined ? undefined : 1,
      horizontalProfiles,
      leaf === undefined ? undefined : grid.regionalBars,
      leaf,
    );
  const [first, ...others] = grids.values();
  const isSameForAll =
    grids.size === leavesOf(piece) && others.every((grid) => JSON.stringify(grid) === JSON.stringify(first));
  if (first && isSameForAll && !first.regionalBars?.length) return cutsOf(first);
  return joinEqualCuts([...grids].flatMap(([leaf, grid]) => cutsOf(grid, leaf)));
}
