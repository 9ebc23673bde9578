// What one step of a drag costs in the editor of a leaf with 10 × 10 muntins, against opening that editor: all work of
// the page's thread, taken on one page. Only the held bar and the panes beside it are drawn anew: a step takes 0.07 to
// 0.12 of the opening then, and 0.27 where all are.
import { PORTS } from '../tools/ports.mjs';
import { exportApp, inBrowser, phoneWindow, workTimer } from './browser.mjs';
import { median } from './median.mjs';

const PAGES = 3;
const MOST = 0.15;
const STEPS = 40;

exportApp();
await inBrowser([['dist/app', PORTS.bench]], async (browser) => {
  const pages = [];
  for (let page = 0; page < PAGES; page++) pages.push(await editorTimes(browser));
  const opening = median(pages.map((times) => times.opening));
  const step = median(pages.map((times) => times.step));
  console.log(
    `grid editor: opening ${opening.toFixed(0)} ms, step of a drag ${step.toFixed(1)} ms, ratio ${(step / opening).toFixed(3)} (at most ${MOST})`,
  );
  if (!(step / opening <= MOST)) process.exitCode = 1;
});

async function editorTimes(browser) {
  const page = await browser.newPage({ ...phoneWindow(PORTS.bench), hasTouch: true });
  const session = await page.context().newCDPSession(page);
  const during = await workTimer(page, 'TaskDuration');
  const button = (name) => page.getByRole('button', { name }).filter({ visible: true });

  await openGriddedLeaves(page, button);
  const leaf = page.getByRole('img', { name: 'Cuadrícula' });
  const opening = await during(async () => {
    await button('Hoja 1').dispatchEvent('click');
    await leaf.waitFor();
    await page.waitForTimeout(500);
  });

  const { x, y, width, height } = await leaf.boundingBox();
  const touch = (type, point) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: point ? [{ x: point[0], y: point[1] }] : [] });
  // The handle of the fifth horizontal. Browsers hold back a finger's first 15 units.
  const handle = [x + width - 31, y + 28 + ((height - 60) * 5) / 11];
  const paneAbove = page.getByText('Espacio 45', { exact: true }).first().locator('..');
  const even = await paneAbove.textContent();
  await touch('touchStart', handle);
  await touch('touchMove', [handle[0], handle[1] + 18]);
  await page.waitForTimeout(200);
  if ((await paneAbove.textContent()) === even) throw new Error('The bar did not follow the finger.');
  const drag = await during(async () => {
    for (let step = 0; step < STEPS; step++) {
      await touch('touchMove', [handle[0], handle[1] + (step % 2 ? 5 : 10)]);
      await page.waitForTimeout(33);
    }
  });
  await touch('touchEnd');
  await page.close();
  return { opening, step: drag / STEPS };
}

/** The even grid is laid by its counters and kept by the quotation, from which the step then starts anew. */
async function openGriddedLeaves(page, button) {
  await page.goto(`http://127.0.0.1:${PORTS.bench}/quote/select-color`);
  await button('Continuar a cuadrícula').click();
  await button('Cuadrícula Automática').click();
  for (const counter of ['Horizontales', 'Verticales']) {
    const more = page.getByRole('group', { name: counter, exact: true }).getByRole('button', { name: 'Aumentar' });
    for (let bar = 0; bar < 10; bar++) await more.click();
  }
  await button('Continuar').click();
  await button('Resumen').waitFor();
  await page.goBack();
  await page.goBack();
  await button('Continuar a cuadrícula').click();
  await button('Diseño personalizado').click();
  await button('Hoja 1').waitFor();
  await page.waitForTimeout(500);
}
