import type { GridBarType, RegionalBar } from '../types';

const AUTOMATIC_MARK = '-auto-';
const BY_HAND_MARK = '-manual-';

/** Several bars are one muntin where it crosses others. */
export const muntinOf = (bar: RegionalBar): string => bar.logicalId || bar.id;

/** Whether two counters laid these bars, evenly in every leaf. Such a grid is cut by its counts. */
export const isAutomaticGridLayout = (bars: readonly RegionalBar[] | null | undefined): boolean =>
  Boolean(bars?.length && bars.every((bar) => muntinOf(bar).includes(AUTOMATIC_MARK)));

/** The bars that a leaf is cut by, one by one; nothing where its counts say enough. */
export const handDrawnBars = (bars: readonly RegionalBar[] | null | undefined): readonly RegionalBar[] | null =>
  bars?.length && !isAutomaticGridLayout(bars) ? bars : null;

/** For the editor: a bar that was moved, or taken out of one row only, is no longer where the counts would cut it. */
export const asDrawnByHand = (bars: readonly RegionalBar[]): RegionalBar[] =>
  bars.map((bar) => ({
    ...bar,
    id: bar.id.replace(AUTOMATIC_MARK, BY_HAND_MARK),
    logicalId: muntinOf(bar).replace(AUTOMATIC_MARK, BY_HAND_MARK),
  }));

/** Muntins of one direction. */
export const countRegionalIntermediates = (bars: readonly RegionalBar[], type: GridBarType): number =>
  new Set(bars.filter((bar) => bar.type === type).map(muntinOf)).size;
