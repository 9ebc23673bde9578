/*
 * Checks that a build counts as `play` unless its extras say exactly `direct` or `training`.
 */
import { afterEach, expect, test } from 'vitest';
import { buildInfo } from '@/lib/platform/build-info/index.memory';
import { getBuildDistribution, isGooglePlayDistribution } from './distribution';

afterEach(() => {
  // The extras are shared, so one case's channel would otherwise reach the next.
  buildInfo.extras = {};
});

test.each([
  ['direct', 'direct'],
  ['training', 'training'],
  ['play', 'play'],
  ['Direct', 'play'],
  [undefined, 'play'],
  [1, 'play'],
])('the channel %j counts as "%s"', (buildDistribution, channel) => {
  buildInfo.extras = { buildDistribution };
  expect(getBuildDistribution()).toBe(channel);
  expect(isGooglePlayDistribution()).toBe(channel === 'play');
});
