import { clock } from '@/lib/platform/clock';

/** How long after an exchange that nobody asked for the next one is due. */
export const PASSIVE_SYNC_INTERVAL_MS = 15 * 60_000;

/** A weak connection comes and goes: it starts no exchange more often than this. */
export const ONLINE_SYNC_COOLDOWN_MS = 60_000;

/** Times are milliseconds since 1970; 0 is never. */
export const shouldRunPassiveSync = (lastRun: number, now: number = clock.now().getTime()): boolean =>
  isDue(lastRun, now, PASSIVE_SYNC_INTERVAL_MS);

export const shouldRunOnlineSync = (lastRun: number, now: number = clock.now().getTime()): boolean =>
  isDue(lastRun, now, ONLINE_SYNC_COOLDOWN_MS);

const isDue = (lastRun: number, now: number, intervalMs: number): boolean =>
  lastRun <= 0 || now - lastRun >= intervalMs;
