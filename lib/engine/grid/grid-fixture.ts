import type { GridBarType, RegionalBar } from '../types';

/** A bar that a hand drew: "H1" is the first horizontal. */
export const fixtureBar = (
  type: GridBarType,
  positionRatio: number,
  order: number,
  parentRegionId = 'root',
): RegionalBar => ({ id: `${type}${order}`, type, positionRatio, order, parentRegionId });
