import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { chromium } from '@playwright/test';
import { answeredStorage } from '../e2e/answered-dialogs.cjs';
import { PORTS } from '../tools/ports.mjs';
import { findOrInstallChromium, root, run } from '../tools/setup.mjs';
import { median } from './median.mjs';

const exported = new Set();

/** Exports the app, once for all benches of a run; other `routes` than those of the app make another one. */
export function exportApp(folder = 'dist/app', routes) {
  if (exported.has(folder)) return;
  exported.add(folder);
  const env = routes ? { ROUTES_FOLDER: routes } : {};
  run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', folder], env);
}

/** Measures in a browser while the exported apps are served, each a folder and its port. */
export async function inBrowser(apps, measure) {
  const servers = apps.map(([folder, port]) =>
    spawn(process.execPath, [`${root}/tools/server/serve.mjs`, folder, '--port', String(port)], { cwd: root }),
  );
  const ended = servers.map((server) => once(server, 'exit'));
  const browser = await chromium.launch({ executablePath: await findOrInstallChromium() });
  try {
    await measure(browser);
  } finally {
    await browser.close();
    for (const server of servers) server.kill();
    // The next bench serves on the same ports.
    await Promise.all(ended);
  }
}

const ROUNDS = 5;

/**
 * Times a step of the app with a small and a large amount `of` something in turn, and fails where the large one takes
 * more than `mostRatio` times as long or more than `mostMs`. `timesOf` gets an amount and what opens a page of the app
 * at a path.
 */
export async function compareAmounts({ step, of, amounts, timesOf, mostRatio, mostMs = Infinity }) {
  exportApp();
  const times = amounts.map(() => []);
  await inBrowser([['dist/app', PORTS.bench]], async (browser) => {
    const openPage = async (path, records) => {
      const page = await browser.newPage({ ...phoneWindow(PORTS.bench, records), locale: 'es-MX' });
      await page.goto(`http://127.0.0.1:${PORTS.bench}${path}`);
      return page;
    };
    for (let round = 0; round < ROUNDS; round++) {
      for (const [index, amount] of amounts.entries()) times[index].push(...(await timesOf(amount, openPage)));
    }
  });
  const [small, large] = times.map(median);
  const ratio = large / small;
  const limit = mostMs < Infinity ? ` (at most ${mostMs})` : '';
  console.log(
    `${step}: ${small.toFixed(0)} ms with ${amounts[0]} ${of}, ${large.toFixed(0)} ms with ${amounts[1]}${limit}, ratio ${ratio.toFixed(2)} (at most ${mostRatio})`,
  );
  process.exitCode = ratio <= mostRatio && large <= mostMs ? 0 : 1;
}

/**
 * The window of a phone, for an app that is served on the port: the dialogs of a first start are answered, and the app
 * finds the records under their keys.
 */
export function phoneWindow(port, records = {}) {
  const storageState = answeredStorage(`http://127.0.0.1:${port}`);
  const [texts] = storageState.origins[0].indexedDB[0].stores;
  for (const [key, record] of Object.entries(records)) texts.records.push({ key, value: JSON.stringify(record) });
  return { viewport: { width: 390, height: 844 }, storageState };
}

/**
 * Gives a function that runs a step and tells the milliseconds that the page worked on it: `ScriptDuration` counts the
 * scripts alone, `TaskDuration` layout and painting too.
 */
export async function workTimer(page, counter) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  const workMs = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === counter).value * 1000;
  };
  return async (act) => {
    const before = await workMs();
    await act();
    return (await workMs()) - before;
  };
}

/**
 * Types a word into the field that has the focus, on a processor slowed down four times: how many milliseconds each
 * letter takes to show what it changed.
 */
export async function letterTimes(page, word) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const times = [];
  for (const letter of word) {
    await page.waitForTimeout(300);
    await page.evaluate(timeNextLetter);
    await page.keyboard.insertText(letter);
    times.push(await page.evaluate(() => globalThis.letterTime));
  }
  await session.detach();
  return times;
}

/** Leaves a promise of the time from the letter to the first frame that can show what it changed. */
function timeNextLetter() {
  globalThis.letterTime = new Promise((resolve) => {
    const typed = () => {
      const start = performance.now();
      // What is put off in a frame comes behind its painting.
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
    };
    document.addEventListener('input', typed, { capture: true, once: true });
  });
}
