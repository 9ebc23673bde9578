import { muntinOf } from '@/lib/engine/grid/grid-layout';
import { toLength } from '@/lib/engine/grid/grid-openings';
import { GRID_ROOT_REGION_ID, parentRegionOf } from '@/lib/engine/grid/grid-topology';
import type { GridLeafOpeningMetrics } from '@/lib/engine/grid/grid-types';
import type { GridBarType, GridConfig, RegionalBar } from '@/lib/engine/types';

/** The grid of one leaf as the quotation keeps it: its bars, and how many muntins they are and where. */
export function buildStoredGridConfig(
  bars: readonly RegionalBar[],
  { anchoExterior, altoExterior }: Pick<GridLeafOpeningMetrics, 'anchoExterior' | 'altoExterior'>,
): GridConfig {
  const lying = muntins(bars, 'H');
  const standing = muntins(bars, 'V');
  const firstType = firstOrder(lying) <= firstOrder(standing) ? 'H' : 'V';
  return {
    intermediosH: lying.length,
    intermediosV: standing.length,
    posicionesH: positions(lying, altoExterior),
    posicionesV: positions(standing, anchoExterior),
    firstType,
    ...(firstType === 'V' ? { hPerSection: horizontalsInColumns(bars, standing.length + 1) } : {}),
    regionalBars: bars.map((bar) => ({ ...bar })),
  };
}

/** One bar for each muntin; where its pieces were moved apart, the last one speaks for it. */
const muntins = (bars: readonly RegionalBar[], type: GridBarType): RegionalBar[] => [
  ...new Map(bars.filter((bar) => bar.type === type).map((bar) => [muntinOf(bar), bar])).values(),
];

const firstOrder = (bars: readonly RegionalBar[]): number => Math.min(...bars.map((bar) => bar.order));

/** Stored positions count in the leaf's exterior, though the bars stand in its clear opening. */
const positions = (bars: readonly RegionalBar[], exterior: number): number[] =>
  bars.map((bar) => toLength(bar.positionRatio * exterior)).sort((a, b) => a - b);

const horizontalsInColumns = (bars: readonly RegionalBar[], columns: number): number[] =>
  Array.from(
    { length: columns },
    (_, column) =>
      bars.filter((bar) => bar.type === 'H' && parentRegionOf(bar) === `${GRID_ROOT_REGION_ID}/${column}`).length,
  );
