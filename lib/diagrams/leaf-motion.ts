import type { LeafMotion } from './types';

const STILL: LeafMotion = {
  kind: 'fixed',
  axis: 'none',
  direction: 'none',
  travelRatio: 0,
  openAngleDeg: 0,
  canAnimate: false,
};

export const fixedMotion = (): LeafMotion => ({ ...STILL });

/** Travel is in leaf widths; without any, the leaf stays while the others slide in front of it. */
export function slidingMotion(direction: 'left' | 'right', travel = 0.62): LeafMotion {
  const distance = Math.abs(travel);
  return {
    ...STILL,
    kind: 'sliding',
    axis: 'horizontal',
    direction,
    travelRatio: direction === 'left' && distance > 0 ? -distance : distance,
    canAnimate: true,
  };
}

/** The leaf of a guillotine window, which slides up. */
export const liftingMotion = (): LeafMotion => ({
  ...STILL,
  kind: 'sliding',
  axis: 'vertical',
  direction: 'up',
  travelRatio: 0.78,
  canAnimate: true,
});

/** The last of several leaves hangs on the right, all others on the left. */
export function hingedMotion(
  leafIndex: number,
  leafCount: number,
  kind: 'casement' | 'tilt_turn' = 'casement',
): LeafMotion {
  const onTheRight = leafCount > 1 && leafIndex === leafCount - 1;
  return {
    ...STILL,
    kind,
    axis: onTheRight ? 'right' : 'left',
    direction: 'inward',
    openAngleDeg: onTheRight ? 68 : -68,
    canAnimate: true,
  };
}

export const projectingMotion = (): LeafMotion => ({
  ...STILL,
  kind: 'projecting',
  axis: 'top',
  direction: 'outward',
  openAngleDeg: 28,
  canAnimate: true,
});

export const hopperMotion = (): LeafMotion => ({
  ...STILL,
  kind: 'hopper',
  axis: 'bottom',
  direction: 'inward',
  openAngleDeg: -28,
  canAnimate: true,
});
