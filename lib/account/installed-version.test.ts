/*
 * Checks that an installed version code wins over the configured one unless it is null, and that
 * unreadable or negative codes give 0.
 */
import { expect, test } from 'vitest';
import { buildInfo } from '@/lib/platform/build-info/index.memory';
import { installedVersionCode } from './installed-version';

test.each([
  ['57', 12, 57],
  [' 57-beta', 12, 57],
  ['beta', 12, 0],
  [null, 57, 57],
  [null, '58', 58],
  [null, undefined, 0],
  ['-3', 12, 0],
])('installed %j, configured %j: version code %d', (installed, configured, code) => {
  // parseInt skips the leading blank and stops at "-beta", so " 57-beta" gives 57.
  Object.assign(buildInfo, { installedVersionCode: installed, configuredVersionCode: configured });
  expect(installedVersionCode()).toBe(code);
});
