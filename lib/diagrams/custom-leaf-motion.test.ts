/*
 * Checks that sliding leaves leave an opening when they have travelled. It lays out a piece for a
 * pattern, gets the pose of each opened leaf and converts its shift back into places, counted from
 * 0 at the left.
 */
import { expect, test } from 'vitest';
import type { CustomRenderModel } from '@/lib/custom-lines/piece-types';
import { CUSTOM_SLIDING_PATTERNS, customSlidingLeafRules } from '@/lib/custom-lines/sliding-patterns';
import type { CustomSlidingPattern } from '@/lib/custom-lines/types';
import { buildCustomRenderLayoutV2 } from './custom-layout';
import { customLeafMotion } from './custom-leaf-motion';
import { leafPose } from './leaf-pose';

const PATTERNS = Object.values(CUSTOM_SLIDING_PATTERNS).flat();

/** Where the leaves stand when the piece is open, in places from the left. */
function openPlaces(slidingPattern: CustomSlidingPattern): number[] {
  const leaves = customSlidingLeafRules(slidingPattern).map(({ index, role }) => ({
    id: `${index}`,
    index,
    role,
    label: '',
  }));
  const model: CustomRenderModel = {
    widthCm: 70 * leaves.length,
    heightCm: 120,
    apertureType: 'corrediza',
    slidingPattern,
    selectedGridTemplate: null,
    leaves,
    grids: [],
    materials: [],
    profileFinishes: [],
  };
  const layout = buildCustomRenderLayoutV2(model);
  const [first, second] = layout.hardwareSlots;
  // One place is the distance between the starts of neighbouring leaves, less than a leaf's width
  // because they overlap.
  const step = (second?.x ?? NaN) - (first?.x ?? NaN);
  return layout.hardwareSlots.map((slot) => {
    const pose = leafPose({ box: slot, motion: customLeafMotion(slot, layout) }, layout.frame, 1);
    // A pose without a translate counts as no shift, so a fixed leaf keeps its index.
    return slot.index + Number(/translate\((\S+) 0\)/.exec(pose.transform ?? '')?.[1] ?? 0) / step;
  });
}

test('sliding leaves travel by the places of their pattern, fixed ones stay', () => {
  expect(openPlaces('OXXXXO').map(Math.round)).toEqual([0, 0, 0, 5, 5, 5]);
  expect(openPlaces('XX')[0]).toBeCloseTo(0.82);
});

// Leaves that only change places leave no way through.
test.each(PATTERNS)('%s is open when it is open', (pattern) => {
  const places = openPlaces(pattern);
  // For each place, the distance to the nearest leaf. Two leaves that merely swap give 0
  // throughout; 0, 0, 0, 5, 5, 5 gives up to 2.
  const gaps = places.map((_, place) => Math.min(...places.map((leaf) => Math.abs(leaf - place))));
  expect(Math.max(...gaps)).toBeGreaterThan(0.1);
});
