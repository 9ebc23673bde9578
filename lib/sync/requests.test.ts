/*
 * Checks that a save reaches its subscribers synchronously, in the order they came.
 */
import { expect, test } from 'vitest';
import { requestSyncAfterSave, subscribeSyncRequested } from './requests';

test('a save calls every subscriber once, in order, until it leaves', () => {
  const calls: string[] = [];
  const first = () => void calls.push('first');
  const leaveFirst = subscribeSyncRequested(first);
  subscribeSyncRequested(first);
  const leaveSecond = subscribeSyncRequested(() => void calls.push('second'));

  requestSyncAfterSave();
  expect(calls).toEqual(['first', 'second']);

  // Leaving once is enough, although `first` subscribed twice: only 'second' is added.
  leaveFirst();
  requestSyncAfterSave();
  expect(calls).toEqual(['first', 'second', 'second']);
  leaveSecond();
});
