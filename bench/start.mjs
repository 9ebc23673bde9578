// How soon the exported app takes a press on its main card, against an app of one plain screen made of the same
// packages. Both start ten times in turn in one browser; the medians are compared.
import { PORTS } from '../tools/ports.mjs';
import { exportApp, inBrowser, phoneWindow } from './browser.mjs';
import { median } from './median.mjs';

const STARTS = 10;
const MOST = 1.5;

exportApp();
exportApp('dist/empty', 'bench/empty-app');

const times = { app: [], empty: [] };
const apps = [
  ['dist/app', PORTS.bench],
  ['dist/empty', PORTS.emptyApp],
];
await inBrowser(apps, async (browser) => {
  for (let start = 0; start < STARTS; start++) {
    times.empty.push(await timeOf(browser, PORTS.emptyApp, (page) => page.getByText('Vacío').waitFor()));
    times.app.push(
      await timeOf(
        browser,
        PORTS.bench,
        (page) => page.getByRole('button', { name: 'Nueva cotización' }).click(),
        // A press that comes too early for the app would pass unnoticed.
        (page) => page.getByRole('heading', { name: 'Datos del cliente' }).waitFor(),
      ),
    );
  }
});

const [app, empty] = [median(times.app), median(times.empty)];
const ratio = app / empty;
console.log(
  `start: app ${app.toFixed(0)} ms, empty app ${empty.toFixed(0)} ms, ratio ${ratio.toFixed(2)} (at most ${MOST})`,
);
process.exitCode = ratio <= MOST ? 0 : 1;

/** Every start has a browser profile of its own: nothing is cached, no quotation stored. */
async function timeOf(browser, port, ready, afterwards = async () => {}) {
  const context = await browser.newContext(phoneWindow(port));
  const page = await context.newPage();
  const started = performance.now();
  await page.goto(`http://127.0.0.1:${port}/`, { waitUntil: 'commit' });
  await ready(page);
  const time = performance.now() - started;
  await afterwards(page);
  await context.close();
  return time;
}
