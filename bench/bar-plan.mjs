// How soon the bar optimiser shows the bars of 20,000 cuts against those of 50, on a processor slowed down four times.
import { chromium } from '@playwright/test';
import { PORTS } from '../tools/ports.mjs';
import { findOrInstallChromium, run } from '../tools/setup.mjs';
import { median, phoneWindow, serve } from './tools.mjs';

const ROUNDS = 5;
const MOST_RATIO = 2;

run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist/app']);
const server = serve('dist/app', PORTS.bench);
const browser = await chromium.launch({ executablePath: await findOrInstallChromium() });
const times = { 50: [], 20_000: [] };
try {
  for (let round = 0; round < ROUNDS; round++) {
    for (const count of [50, 20_000]) times[count].push(await planTime(count));
  }
} finally {
  await browser.close();
  server.kill();
}

const [few, many] = [median(times[50]), median(times[20_000])];
const ratio = many / few;
console.log(
  `bar plan: 50 cuts ${few.toFixed(0)} ms, 20,000 cuts ${many.toFixed(0)} ms, ratio ${ratio.toFixed(2)} (at most ${MOST_RATIO})`,
);
process.exitCode = ratio <= MOST_RATIO ? 0 : 1;

async function planTime(count) {
  const page = await browser.newPage({ ...phoneWindow(PORTS.bench), locale: 'es-MX' });
  await page.goto(`http://127.0.0.1:${PORTS.bench}/optimizer`);
  await page.getByRole('textbox', { name: 'Medida del corte' }).fill('101.3');
  await page.getByRole('textbox', { name: 'Cantidad' }).fill(String(count));
  const optimize = page.getByRole('button', { name: 'Optimizar' });
  await optimize.focus();
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const time = await optimize.evaluate(
    (button) =>
      new Promise((resolve) => {
        const start = performance.now();
        new MutationObserver((_, observer) => {
          if (!document.body.textContent.includes('Barras Total')) return;
          observer.disconnect();
          // What is put off in a frame comes behind its painting.
          requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
        }).observe(document.body, { childList: true, subtree: true });
        button.click();
      }),
  );
  await page.close();
  return time;
}
