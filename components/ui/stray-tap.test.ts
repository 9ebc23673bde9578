/*
 * Walks one sequence of taps through `isStrayTap`, which remembers the last tap between calls:
 * each expectation after the first is judged against the tap of the one before, so neither their
 * order nor their numbers can change alone.
 */
import { expect, test } from 'vitest';
import { isStrayTap } from './stray-tap';

test('only a quick second tap in the same place on another button is a stray one', () => {
  const [onward, onwardOfNextScreen] = [{}, {}];
  const tap = (timestamp: number, pageX = 195) => ({ timestamp, pageX, pageY: 800 });
  expect(isStrayTap(onward, tap(1000))).toBe(false);
  expect(isStrayTap(onward, tap(1100))).toBe(false);
  expect(isStrayTap(onwardOfNextScreen, tap(1250, 200))).toBe(true);
  expect(isStrayTap(onward, tap(1400, 60))).toBe(false);
  expect(isStrayTap(onwardOfNextScreen, tap(1900, 60))).toBe(false);
  // The same button 50 ms later: stray only because `removes` is true.
  expect(isStrayTap(onwardOfNextScreen, tap(1950, 60), true)).toBe(true);
  // As a browser tells it: the second of two taps, on the button beside the first.
  expect(isStrayTap(onward, { ...tap(2000, 110), detail: 2 })).toBe(false);
  expect(isStrayTap(onwardOfNextScreen, { ...tap(2100, 110), detail: 3 })).toBe(true);
});
