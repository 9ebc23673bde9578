/*
 * Opens the app by its addresses instead of by its buttons. The known paths are dealt out to
 * several tests, each of which wants a visible heading on every page and no uncaught error. The
 * other two cover an unknown address and the way back from a screen that was opened directly.
 */
import { expect, test } from './walk';
import { paths } from './paths';

/**
 * Dealt out like cards: the first test takes the paths at 0, 4, 8 and so on, so no path is left
 * out or opened twice.
 */
const SHARES = 4;

for (let share = 0; share < SHARES; share++) {
  test(`every path of the app opens (${share + 1} of ${SHARES})`, async ({ page }) => {
    test.setTimeout(60_000);
    const errors: string[] = [];
    // Registered before the first page is opened, to hear errors thrown while loading. They are
    // compared after the last path, so one run lists them all.
    page.on('pageerror', (error) => errors.push(error.message));
    for (const path of paths.filter((_, index) => index % SHARES === share)) {
      await test.step(path, async () => {
        await page.goto(path);
        // The theme preview has no title bar.
        const title = page.getByRole('heading').or(page.getByText('useColors()', { exact: true }));
        await expect(title.first()).toBeVisible();
      });
    }
    expect(errors).toEqual([]);
  });
}

test('an address without a screen leads home', async ({ page }) => {
  // The router's own list of routes, which ends the app on a phone, stands at the second one.
  for (const address of ['/cotizaciones/2025', '/_sitemap']) {
    await page.goto(address);
    await expect(page.getByRole('heading', { name: 'Esta página no existe' })).toBeVisible();
  }
  await page.getByRole('button', { name: 'Volver al escritorio' }).click();
  await expect(page.getByRole('button', { name: 'Nueva cotización' })).toBeVisible();
});

test('a screen opened by its address has the home screen beneath it', async ({ page }) => {
  expect(paths).toContain('/history');
  await page.goto('/history');
  await page.getByRole('button', { name: 'Atrás' }).click();
  await expect(page.getByRole('button', { name: 'Nueva cotización' })).toBeVisible();
});
