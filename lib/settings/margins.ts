import { clamp } from '@/lib/records/clamp';

/** The margins, in percent, with which a price is worth quoting. */
const LOWEST_MARGIN = 35;
const HIGHEST_MARGIN = 80;

export const isAllowedMargin = (percentage: number): boolean =>
  percentage >= LOWEST_MARGIN && percentage <= HIGHEST_MARGIN;

export const clampPercentage = (percentage: number): number => clamp(percentage, LOWEST_MARGIN, HIGHEST_MARGIN);
