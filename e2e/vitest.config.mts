import { defineConfig } from 'vitest/config';

/** The walks through the Android bundles that `npm test` exports. */
export default defineConfig({
  test: { include: ['e2e/*.walks.ts'], environment: 'node', testTimeout: 120_000 },
});
