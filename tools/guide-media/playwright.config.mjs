/*
 * Runs the media tests one after another in a phone-like Chromium, against the exported app in
 * dist/walks, which it serves itself.
 */
import { defineConfig } from '@playwright/test';
import { answeredStorage } from '../../e2e/answered-dialogs.cjs';
import { PORTS } from '../ports.mjs';
import { findChromium } from '../setup.mjs';

/**
 * Browser storage belongs to one origin, so the answered dialogs count only if their address
 * equals the one the pages are opened at.
 */
const address = `http://127.0.0.1:${PORTS.bench}`;

/** Makes the guide's pictures and clips: `npm run guide-media`, after `npm test` has exported the app. */
export default defineConfig({
  testDir: '.',
  testMatch: '*.media.ts',
  timeout: 300_000,
  workers: 1,
  reporter: 'list',
  use: {
    baseURL: address,
    storageState: answeredStorage(address),
    actionTimeout: 20_000,
    hasTouch: true,
    deviceScaleFactor: 2,
    colorScheme: 'light',
    locale: 'es-MX',
    timezoneId: 'America/Mexico_City',
    launchOptions: { executablePath: findChromium() ?? undefined },
  },
  webServer: { command: `node tools/server/serve.mjs dist/walks --port ${PORTS.bench}`, url: address, cwd: '../..' },
});
