// How soon a digit typed into one price of the settings shows, with all sections open against that section alone, on a
// processor slowed down four times. Each field is drawn alone, or six hundred others would be drawn with it.
import { compareAmounts, letterTimes } from './browser.mjs';

await compareAmounts({
  step: 'settings, a digit',
  of: 'sections open',
  amounts: ['one', 'all'],
  timesOf: digitTimes,
  mostRatio: 3.5,
});

async function digitTimes(open, openPage) {
  const isOpen = (title) => open === 'all' || title === 'Precios de Vidrio (Procesos)';
  const page = await openPage('/settings');
  const headers = page.locator('[aria-expanded]');
  await headers.first().waitFor();
  for (const title of await headers.evaluateAll((all) => all.map((header) => header.getAttribute('aria-label')))) {
    const header = page.getByRole('button', { name: title, exact: true });
    if ((await header.getAttribute('aria-expanded')) !== String(isOpen(title))) await header.dispatchEvent('click');
  }
  const price = page.getByRole('textbox', { name: 'Templado (+)' });
  await price.click();
  const times = await letterTimes(page, '12345');
  await page.close();
  return times;
}
