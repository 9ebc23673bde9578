import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

export default defineConfig({
  resolve: {
    alias: { '@': fileURLToPath(new URL('.', import.meta.url)).replace(/\/$/, '') },
    // As the browser takes index.web.ts, tests in Node take index.memory.ts of a platform facility.
    extensions: ['.memory.ts', '.ts', '.tsx', '.mjs', '.js', '.json'],
  },
  test: {
    include: ['{lib,components,tools}/**/*.test.{ts,mts}'],
    environment: 'node',
  },
});
