// How soon a letter typed into one opening of a site survey shows, among twenty openings against three, on a processor
// slowed down four times. Each card is drawn alone, or some two hundred fields would be drawn with every letter.
import { chromium } from '@playwright/test';
import { PORTS } from '../tools/ports.mjs';
import { findOrInstallChromium, run } from '../tools/setup.mjs';
import { letterTimes, median, phoneWindow, serve } from './tools.mjs';

const ROUNDS = 5;
const MOST_RATIO = 2;

run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist/app']);
const server = serve('dist/app', PORTS.bench);
const browser = await chromium.launch({ executablePath: await findOrInstallChromium() });
const times = { 3: [], 20: [] };
try {
  for (let round = 0; round < ROUNDS; round++) {
    for (const count of [3, 20]) times[count].push(...(await surveyTimes(count)));
  }
} finally {
  await browser.close();
  server.kill();
}

const [few, many] = [median(times[3]), median(times[20])];
const ratio = many / few;
console.log(
  `survey: a letter among 3 openings ${few.toFixed(0)} ms, among 20 ${many.toFixed(0)} ms, ratio ${ratio.toFixed(2)} (at most ${MOST_RATIO})`,
);
process.exitCode = ratio <= MOST_RATIO ? 0 : 1;

async function surveyTimes(count) {
  // The app completes what a record lacks.
  const project = { id: 'PRJ-1', survey: { openings: Array.from({ length: count }, () => ({})) } };
  const page = await browser.newPage({
    ...phoneWindow(PORTS.bench, { tolvarinesca_projects_v1: [project] }),
    locale: 'es-MX',
  });
  await page.goto(`http://127.0.0.1:${PORTS.bench}/project-survey?id=${project.id}`);
  const locations = page.getByRole('textbox', { name: /^Ubicación/ });
  await locations.nth(count - 1).waitFor();
  await locations.first().click();
  const letters = await letterTimes(page, 'fachada');
  await page.close();
  return letters;
}
