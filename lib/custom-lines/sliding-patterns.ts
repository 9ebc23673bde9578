import { ownValue } from '@/lib/records/own-value';
import type { CustomSlidingLeafRule } from './result-types';
import type { CustomSlidingPattern } from './types';

type Place = [
  track: number,
  movementSteps: CustomSlidingLeafRule['movementSteps'],
  handleSide: CustomSlidingLeafRule['handleSide'],
];

/** Leaf by leaf from the left. */
const LEAF_PLACES: Readonly<Record<CustomSlidingPattern, Place[]>> = {
  OX: [
    [1, 0, null],
    [0, -1, 'right'],
  ],
  XX: [
    [1, 0.82, 'left'],
    [0, -0.82, 'right'],
  ],
  XOX: [
    [0, 1, 'left'],
    [1, 0, null],
    [0, -1, 'right'],
  ],
  XXX: [
    [2, 1.35, 'left'],
    [1, 0.68, null],
    [0, -0.68, 'right'],
  ],
  OXXO: [
    [1, 0, null],
    [0, -1, null],
    [0, 1, 'left'],
    [1, 0, null],
  ],
  XXXX: [
    [1, 1, 'left'],
    [0, -1, 'right'],
    [0, 1, null],
    [1, -1, 'right'],
  ],
  OXXXXO: [
    [2, 0, null],
    [1, -1, null],
    [0, -2, 'right'],
    [0, 2, 'left'],
    [1, 1, null],
    [2, 0, null],
  ],
  XXXXXX: [
    [2, 1.35, 'left'],
    [1, 0.68, null],
    [0, -0.68, 'right'],
    [0, 0.68, null],
    [1, -0.68, null],
    [2, -1.35, 'right'],
  ],
};

/** How the leaves of a pattern lie and move; none for a line without one. */
export function customSlidingLeafRules(pattern: CustomSlidingPattern | null | undefined): CustomSlidingLeafRule[] {
  return (ownValue(LEAF_PLACES, pattern) ?? []).map(([track, movementSteps, handleSide], index) => ({
    index,
    role: pattern?.[index] === 'O' ? 'fija' : 'corrediza',
    track,
    movementSteps,
    handleSide,
  }));
}
