import { ownValue } from '@/lib/records/own-value';
import type { CustomSlidingLeafRule } from './result-types';
import type { CustomLeafCount, CustomLeafRole, CustomSlidingPattern, CustomVariant } from './types';

/** What a sliding window can be built as; the first pattern of each leaf count is the usual one. */
export const CUSTOM_SLIDING_PATTERNS: Readonly<Record<CustomLeafCount, readonly CustomSlidingPattern[]>> = {
  1: [],
  2: ['OX', 'XX'],
  3: ['XOX', 'XXX'],
  4: ['OXXO', 'XXXX'],
  6: ['OXXXXO', 'XXXXXX'],
};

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
  // Two pairs that pass each other as in XX: by a whole place they would change places, and look closed again.
  XXXX: [
    [1, 0.82, 'left'],
    [0, -0.82, 'right'],
    [0, 0.82, null],
    [1, -0.82, 'right'],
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
    role: slidingRole(pattern?.[index]),
    track,
    movementSteps,
    handleSide,
  }));
}

export function isCustomSlidingPatternForLeafCount(pattern: string | null | undefined, leafCount: number): boolean {
  return patternsOf(leafCount).some((listed) => listed === pattern);
}

/** The pattern that the variant's leaves already form, else the usual one. */
export function defaultCustomSlidingPattern(
  leafCount: number,
  variant?: Pick<CustomVariant, 'leafSlots'>,
): CustomSlidingPattern | null {
  const patterns = patternsOf(leafCount);
  const formed = variant?.leafSlots.map(({ role }) => ROLE_LETTERS.get(role) ?? '').join('');
  return patterns.find((pattern) => pattern === formed) ?? patterns[0] ?? null;
}

/** The variant as a sliding one whose leaves do what the pattern says; a pattern for other leaf counts changes nothing. */
export function applyCustomSlidingPattern(variant: CustomVariant, pattern: CustomSlidingPattern): CustomVariant {
  if (!isCustomSlidingPatternForLeafCount(pattern, variant.leafCount)) return variant;
  return {
    ...variant,
    apertureType: 'corrediza',
    slidingPattern: pattern,
    leafSlots: variant.leafSlots.map((slot, index) => ({ ...slot, role: slidingRole(pattern[index]) })),
  };
}

const ROLE_LETTERS: ReadonlyMap<CustomLeafRole | null, string> = new Map([
  ['fija', 'O'],
  ['corrediza', 'X'],
]);

const slidingRole = (letter: string | undefined) => (letter === 'O' ? 'fija' : 'corrediza');

/** Stored leaf counts can be any number. */
const patternsOf = (leafCount: number): readonly CustomSlidingPattern[] =>
  ownValue(CUSTOM_SLIDING_PATTERNS, String(leafCount)) ?? [];
