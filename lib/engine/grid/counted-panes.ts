/*
 * Lays a grid of panes over a leaf by cutting its height into rows and its width into columns,
 * independently of each other, and pairing every row with every column. Stored positions are first
 * scaled from the exterior to the opening, then bands turns each direction into pane lengths and
 * fractions of the opening. The lengths allow for the bars and the extra glass; the fractions in
 * layout don't.
 */
import { toLength } from './grid-openings';
import type { GridLeafOpeningMetrics } from './grid-types';
import type { RegionalPane } from './regional-panes';
import type { GridConfig } from '../types';

/** The grid of older records: a matrix, at stored positions or evenly spread. */
export function countedPanes(
  grid: GridConfig,
  opening: GridLeafOpeningMetrics,
  exterior: { width: number; height: number },
): RegionalPane[] {
  const { glassIncrease } = opening;
  // A position of 50 in an exterior of 100 becomes 45 in an opening of 90. Positions that land on
  // or beyond an edge are dropped, after which their number no longer matches the bars and the
  // whole direction is spread evenly.
  const rows = bands({
    size: opening.alto,
    bars: grid.intermediosH,
    positions: inOpening(grid.posicionesH, opening.alto, exterior.height),
    separator: opening.separatorHeight,
    glassIncrease,
  });
  const columns = bands({
    size: opening.ancho,
    bars: grid.intermediosV,
    positions: inOpening(grid.posicionesV, opening.ancho, exterior.width),
    separator: opening.separatorWidth,
    glassIncrease,
  });
  // Row by row: one horizontal and two verticals give six panes, of which the first three have
  // fila 0.
  return rows.flatMap((row, fila) =>
    columns.map((column, columna) => ({
      ancho: column.pane,
      alto: row.pane,
      fila,
      columna,
      layout: { left: column.start, top: row.start, width: column.share, height: row.share },
    })),
  );
}

/** Positions are stored from the edge of the leaf's exterior. Bars that would stand outside the opening are none. */
const inOpening = (positions: readonly number[] | undefined, size: number, exterior: number): number[] =>
  (positions ?? [])
    .map((position) => (position * size) / Math.max(1, exterior))
    .filter((position) => position > 0 && position < size)
    .sort((a, b) => a - b);

interface Direction {
  size: number;
  bars: number;
  /**
   * In the opening's own measure and ascending; they count only if there is one for each bar.
   */
  positions: readonly number[];
  separator: number;
  glassIncrease: number;
}

/** One row or column of panes. */
interface Band {
  /**
   * The length to cut, glass increase included, so the panes of a direction needn't add up to the
   * opening.
   */
  pane: number;
  /** As fractions of the opening. */
  start: number;
  share: number;
}

function bands({ size, bars, positions, separator, glassIncrease }: Direction): Band[] {
  // All or nothing: one missing position discards the others too. With no bars the empty list
  // matches, and one band covers everything.
  const places = positions.length === bars ? positions : null;
  const starts = places
    ? places.map((position) => position / Math.max(1, size))
    : Array.from({ length: bars }, (_, bar) => (bar + 1) / (bars + 1));
  // One edge more than there are bands, so each band lies between its own edge and the next.
  const edges = [0, ...starts, 1];
  return calcGridGlassSegments(size, bars, separator, glassIncrease, places).map((pane, band) => {
    const start = edges[band] ?? 0;
    return { pane, start, share: (edges[band + 1] ?? 1) - start };
  });
}

/** The panes along one side of a leaf. */
function calcGridGlassSegments(
  size: number,
  bars: number,
  separator: number,
  glassIncrease: number,
  positions: readonly number[] | null,
): number[] {
  const edges = [0, ...(positions ?? []), size];
  // With positions, each pane but the last gives up the full width of the bar that follows it: 100
  // cut at 40 by a bar of 4 leaves 36 and 60. Evenly spread, the same bar leaves 48 and 48.
  const segments = positions
    ? edges.slice(1).map((edge, place) => edge - (edges[place] ?? 0) - (place < bars ? separator : 0))
    : Array.from({ length: bars + 1 }, () => (size - bars * separator) / (bars + 1));
  return segments.map((segment) => toLength(toLength(segment) + glassIncrease));
}
