import { HEAD_TRIM, KERF } from '@/lib/engine/bars/bars';
import { createOpenBars, longestFirst } from '@/lib/engine/bars/first-fit';
import { roundTo } from '@/lib/records/rounding';
import { ownSourceOfKey } from '../source-key';
import type { InventoryLot, InventoryState, LinearAllocation, LinearRequirement } from '../types';
import { freeUnits } from './free-units';
import type { AllocationResult } from './types';

/** Takes up what summing decimal lengths leaves over. */
const TOLERANCE_CM = 1e-9;

/** Puts cuts on free bars: bar after bar takes, the longest first, every cut that still fits. */
export function allocateLinearRequirement(
  state: InventoryState,
  { materialId, cutLengthsCm, sourceKey }: Pick<LinearRequirement, 'materialId' | 'cutLengthsCm' | 'sourceKey'>,
): AllocationResult<LinearAllocation> {
  if (materialId === null) return { allocations: [], shortage: cutLengthsCm.length };
  const cuts = openCuts(cutLengthsCm);
  const wholeBars = mayTakeWholeBar(sourceKey);
  const allocations: LinearAllocation[] = [];
  const bars = freeUnits(state, {
    materialId,
    leftover: 'remnant',
    whole: 'full_bar',
    sizeOf: ({ lengthCm = 0 }) => lengthCm,
    most: cuts.count(),
  });
  for (const { lot, unitIndexes } of bars) {
    for (const lotUnitIndex of unitIndexes) {
      const beside = fillBar(usableLength(lot), cuts);
      const filled = beside.cutsCm.length === 0 && wholeBars ? giveWholeBar(lot, cuts) : beside;
      if (filled.cutsCm.length === 0) break;
      allocations.push({ kind: 'linear', lotId: lot.id, lotUnitIndex, ...filled });
    }
  }
  return { allocations, shortage: cuts.count() };
}

/** The head of a new bar is trimmed once; a remnant has been cut already. */
const usableLength = ({ kind, lengthCm = 0 }: InventoryLot): number =>
  Math.max(0, kind === 'full_bar' ? lengthCm - HEAD_TRIM : lengthCm);

function fillBar(length: number, cuts: OpenCuts): Pick<LinearAllocation, 'cutsCm' | 'remainingLengthCm'> {
  const cutsCm: number[] = [];
  let remainingLengthCm = length;
  for (;;) {
    const cut = cuts.takeLongest(remainingLengthCm - KERF + TOLERANCE_CM);
    if (cut === undefined) return { cutsCm, remainingLengthCm };
    cutsCm.push(cut);
    remainingLengthCm = roundTo(remainingLengthCm - cut - KERF, 2);
  }
}

function giveWholeBar({ lengthCm = 0 }: InventoryLot, cuts: OpenCuts): ReturnType<typeof fillBar> {
  const cut = cuts.takeLongest(lengthCm + TOLERANCE_CM);
  return { cutsCm: cut === undefined ? [] : [cut], remainingLengthCm: 0 };
}

/**
 * The cutting order gives a cut of the workshop's own lines that is as long as its bar the whole bar, without trim and saw
 * cut. Of all other lines it calls such a cut too long.
 */
export const mayTakeWholeBar = (sourceKey: string): boolean => ownSourceOfKey(sourceKey)?.kind === 'custom_profile';

interface OpenCuts {
  /** The longest cut without a bar that is no longer than this. */
  takeLongest(most: number): number | undefined;
  count(): number;
}

/**
 * The search that finds the first bar with room for a cut finds the first cut for a bar as well, once lengths are
 * entered below zero. A project of a thousand windows has too many cuts to walk through for every bar.
 */
function openCuts(lengths: readonly number[]): OpenCuts {
  const sorted = longestFirst(lengths);
  const search = createOpenBars(sorted.length);
  for (const length of sorted) search.open(-length);
  let open = sorted.length;
  return {
    count: () => open,
    takeLongest(most) {
      const place = search.firstWithRoom(-most);
      if (place < 0) return undefined;
      search.setRoom(place, -Infinity);
      open -= 1;
      return sorted[place];
    },
  };
}
