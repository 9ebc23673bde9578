// How soon the bar optimiser shows the bars of 20,000 cuts against those of 50, on a processor slowed down four times.
import { compareAmounts } from './browser.mjs';

await compareAmounts({ step: 'bar plan', of: 'cuts', amounts: [50, 20_000], timesOf: planTime, mostRatio: 2 });

async function planTime(count, openPage) {
  const page = await openPage('/optimizer');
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
  return [time];
}
