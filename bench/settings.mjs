// How soon a digit typed into one price of the settings shows, with all sections open against that section alone, on a
// processor slowed down four times. Each field is drawn alone, or six hundred others would be drawn with it.
import { chromium } from '@playwright/test';
import { PORTS } from '../tools/ports.mjs';
import { findOrInstallChromium, run } from '../tools/setup.mjs';
import { letterTimes, median, phoneWindow, serve } from './tools.mjs';

const ROUNDS = 5;
const MOST_RATIO = 2.5;
const SECTION = 'Precios de Vidrio (Procesos)';

run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist/app']);
const server = serve('dist/app', PORTS.bench);
const browser = await chromium.launch({ executablePath: await findOrInstallChromium() });
const alone = [];
const among = [];
let fields = 0;
try {
  for (let round = 0; round < ROUNDS; round++) {
    alone.push(...(await digitTimes((title) => title === SECTION)));
    among.push(...(await digitTimes(() => true)));
  }
} finally {
  await browser.close();
  server.kill();
}

const [few, many] = [median(alone), median(among)];
const ratio = many / few;
console.log(
  `settings: a digit with one section open ${few.toFixed(0)} ms, among ${fields} fields ${many.toFixed(0)} ms, ratio ${ratio.toFixed(2)} (at most ${MOST_RATIO})`,
);
process.exitCode = ratio <= MOST_RATIO ? 0 : 1;

async function digitTimes(isOpen) {
  const page = await browser.newPage({ ...phoneWindow(PORTS.bench), locale: 'es-MX' });
  await page.goto(`http://127.0.0.1:${PORTS.bench}/settings`);
  const headers = page.locator('[aria-expanded]');
  await headers.first().waitFor();
  for (const title of await headers.evaluateAll((all) => all.map((header) => header.getAttribute('aria-label')))) {
    const header = page.getByRole('button', { name: title, exact: true });
    if ((await header.getAttribute('aria-expanded')) !== String(isOpen(title))) await header.dispatchEvent('click');
  }
  const price = page.getByRole('textbox', { name: 'Templado (+)' });
  await price.click();
  fields = await page.getByRole('textbox').count();
  const times = await letterTimes(page, '12345');
  await page.close();
  return times;
}
