import { asDrawnByHand } from '@/lib/engine/grid/grid-layout';
import { buildGridTopology, parentRegionOf } from '@/lib/engine/grid/grid-topology';
import type { GridLeafOpeningMetrics } from '@/lib/engine/grid/grid-types';
import { drawnPanes, sectionKeyOf } from '@/lib/engine/grid/regional-panes';
import type { GridSections, RegionalBar } from '@/lib/engine/types';

interface LeafChange {
  leafIndex: number;
  leaf: GridLeafOpeningMetrics;
  before: readonly RegionalBar[];
  after: readonly RegionalBar[];
}

/**
 * The planks of a leaf whose bars were changed. They stay in a pane that the same bars part from the others, wherever
 * these stand now: its row and column may be others, as a bar was moved past one of the next column.
 */
export function keptPlanks(sections: GridSections, { leafIndex, leaf, before, after }: LeafChange): GridSections {
  const choices = new Map(
    panesByBars(before, leaf).map(([bars, pane]) => [bars, sections[sectionKeyOf(leafIndex, pane)]]),
  );
  return Object.fromEntries(
    panesByBars(after, leaf).flatMap(([bars, pane]) => {
      const choice = choices.get(bars);
      return choice?.tipo === 'duela' ? [[sectionKeyOf(leafIndex, pane), choice]] : [];
    }),
  );
}

/** Each pane with the names of the bars around it. */
function panesByBars(bars: readonly RegionalBar[], leaf: GridLeafOpeningMetrics) {
  // The first change by hand gives the bars of an automatic grid other names.
  const named = asDrawnByHand(bars);
  const sides = barsAroundRegions(named);
  return drawnPanes(named, leaf).map((pane) => [JSON.stringify(sides.get(pane.regionId)), pane] as const);
}

/** Above, below, left and right; null at the leaf's own profiles. */
type Sides = readonly [string | null, string | null, string | null, string | null];

function barsAroundRegions(bars: readonly RegionalBar[]): Map<string, Sides> {
  const { allRegions, divisions } = buildGridTopology(bars);
  const sides = new Map<string, Sides>();
  // Every region comes after the one that it is a part of, and has the same bars where its own split adds none.
  for (const { id, parentRegionId = '' } of allRegions) {
    const [above, below, left, right] = sides.get(parentRegionId) ?? [null, null, null, null];
    const split = divisions.filter((bar) => parentRegionOf(bar) === parentRegionId);
    const place = Number(id.slice(id.lastIndexOf('/') + 1));
    const before = split[place - 1]?.id;
    const after = split[place]?.id;
    sides.set(
      id,
      split[0]?.type === 'H'
        ? [before ?? above, after ?? below, left, right]
        : [above, below, before ?? left, after ?? right],
    );
  }
  return sides;
}
