/*
 * Checks that exchanges which overlap share one result, which notice the user gets from a result,
 * and when an exchange is due.
 */
import { expect, test } from 'vitest';
import {
  ONLINE_SYNC_COOLDOWN_MS,
  PASSIVE_SYNC_INTERVAL_MS,
  shouldRunOnlineSync,
  shouldRunPassiveSync,
} from './intervals';
import { runPeriodicSync } from './run';
import { noticeOfRun } from './run-notice';

test('who comes while an exchange runs gets its result', async () => {
  // Both calls start before the first can end, so they share one promise and the reason 'passive'
  // is dropped.
  const [first, second] = await Promise.all([runPeriodicSync('online'), runPeriodicSync('passive')]);
  expect(second).toBe(first);
  expect(first).toMatchObject({ active: false, reason: 'online' });
  // The finished run has cleared its place, so this starts a new one.
  expect(await runPeriodicSync()).toMatchObject({ reason: 'manual' });
});

test('the user hears of lost access before an error, and of an error before the counts', async () => {
  const result = { ...(await runPeriodicSync()), pushed: 3, pulled: 2, pending: 1 };
  expect(noticeOfRun(result).message).toBe('3 cambios enviados · 2 recibidos · 1 pendientes');
  expect(noticeOfRun({ ...result, error: 'Sin red.' }).message).toMatch(/\n\nSin red\.$/);
  expect(noticeOfRun({ ...result, error: 'x', accessSuspended: true }).title).toBe('Sincronización pausada');
});

test.each([
  [shouldRunPassiveSync, PASSIVE_SYNC_INTERVAL_MS],
  [shouldRunOnlineSync, ONLINE_SYNC_COOLDOWN_MS],
])('%o is due at the end of its interval, or when there was none yet', (isDue, interval) => {
  // The first argument is the time of the last exchange, with 0 for none yet; the second is the
  // present time.
  expect([isDue(0, 5), isDue(9, 9 + interval - 1), isDue(9, 9 + interval)]).toEqual([true, false, true]);
});
