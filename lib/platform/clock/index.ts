/*
 * Gives the present moment as a new Date at each call.
 */
import type { Clock } from './types';

export const clock = { now: () => new Date() } satisfies Clock;
