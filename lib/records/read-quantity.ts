import { ungrouped } from './ungrouped';

/** The whole number that a typed text begins with, "1,200" being 1200. Whatever is counted, there is one at least. */
export const readQuantity = (typed: string): number => Math.max(1, parseInt(ungrouped(typed.trim()), 10) || 1);

/** Whether a part of the typed number doesn't count: of "12.5" pieces there are 12. */
export const losesFraction = (typed: string): boolean => /[.,]\d*[1-9]/.test(ungrouped(typed.trim()));
