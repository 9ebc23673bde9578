/*
 * Runs the bench files one at a time in Node; this `test` block replaces the one spread from the
 * unit config.
 */
import { defineConfig } from 'vitest/config';
import unitTests from '../vitest.config.mjs';

export default defineConfig({
  ...unitTests,
  test: { include: ['bench/*.ts'], environment: 'node', fileParallelism: false, testTimeout: 120_000 },
});
