// What a frame of an opening piece costs, against its first drawing: both are script time, taken on one page. Only the
// groups around the leaves change while these move, so a slow telephone still shows the movement.
import { PORTS } from '../tools/ports.mjs';
import { exportApp, inBrowser, phoneWindow, workTimer } from './browser.mjs';
import { median } from './median.mjs';

const PAGES = 7;
const MOST = 1 / 20;
/** The movement takes 1.2 s at 60 frames a second. */
const FRAMES = 72;

exportApp('dist/stage', 'e2e/stage');
await inBrowser([['dist/stage', PORTS.bench]], async (browser) => {
  for (const piece of ['Nacional 2 corredizas', 'Cuadrícula de 5 × 5 en 4 hojas']) {
    const pages = [];
    for (let page = 0; page < PAGES; page++) pages.push(await scriptTimes(browser, piece));
    const first = median(pages.map((times) => times.first));
    const frame = median(pages.map((times) => times.frame));
    console.log(
      `${piece}: first drawing ${first.toFixed(1)} ms, frame ${frame.toFixed(2)} ms, ratio ${(frame / first).toFixed(3)} (at most ${MOST})`,
    );
    if (!(frame / first <= MOST)) process.exitCode = 1;
  }
});

async function scriptTimes(browser, piece) {
  const page = await browser.newPage(phoneWindow(PORTS.bench));
  const during = await workTimer(page, 'ScriptDuration');

  // The page starts with a set that lacks the piece: nothing is drawn yet.
  await page.goto(`http://127.0.0.1:${PORTS.bench}/diagrams?set=Vidrios&piece=${encodeURIComponent(piece)}`);
  const show = page.getByRole('button', { name: 'Piezas', exact: true });
  await show.waitFor();
  await page.waitForTimeout(500);
  const first = await during(async () => {
    await show.dispatchEvent('click');
    await page.getByRole('region', { name: piece }).waitFor();
  });
  const opening = await during(async () => {
    await page.getByRole('button', { name: 'Tocar la pieza para abrirla' }).dispatchEvent('click');
    await page.waitForTimeout(1400);
  });
  await page.close();
  return { first, frame: opening / FRAMES };
}
