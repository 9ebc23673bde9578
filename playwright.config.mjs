import { defineConfig } from '@playwright/test';
import { answeredStorage } from './e2e/answered-dialogs.cjs';
import { PORTS } from './tools/ports.mjs';
import { findChromium } from './tools/setup.mjs';

const addressOf = (port) => `http://127.0.0.1:${port}`;
const serve = (folder, port) => ({
  command: `node tools/server/serve.mjs ${folder} --port ${port}`,
  url: addressOf(port),
  reuseExistingServer: false,
  // It ends its own browser, which would leave its profile behind.
  gracefulShutdown: { signal: 'SIGTERM', timeout: 5000 },
});
const open = (port) => ({ baseURL: addressOf(port), storageState: answeredStorage(addressOf(port)) });

/**
 * Walks through the exported app. What no screen of the app shows stands on a stage of its own: its routes are in
 * e2e/stage, its walks in *.stage.spec.ts.
 */
export default defineConfig({
  testDir: 'e2e',
  // Walks that print wait for a browser of the server's own to start, which takes seconds on a busy machine.
  timeout: 90_000,
  expect: { timeout: 15_000 },
  workers: 4,
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // Chromium itself now and then stands still on a busy machine. The list names a walk that needed its second try as
  // flaky: look into each, as most turned out to be faults of the app or the walk.
  retries: process.env.CI ? 1 : 0,
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'es-MX',
    timezoneId: 'America/Mexico_City',
    launchOptions: { executablePath: findChromium() ?? undefined },
  },
  projects: [
    { name: 'app', testIgnore: '**/*.stage.spec.ts', use: open(PORTS.app) },
    { name: 'stage', testMatch: '**/*.stage.spec.ts', use: open(PORTS.stage) },
  ],
  webServer: [serve('dist/walks', PORTS.app), serve('dist/stage', PORTS.stage)],
});
