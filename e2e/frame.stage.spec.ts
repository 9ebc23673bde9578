/*
 * Checks on a stage page that preferences and saved quotations show at once and are still there
 * after a reload. Each test puts its expectations into a function and runs it before and after the
 * reload, so both states are held to the same standard.
 */
import { expect, test } from './walk';

test('a change of language, units or region shows at once and survives a restart', async ({ page }) => {
  await page.goto('/frame');
  const newQuotation = page.getByRole('button', { name: 'Nueva cotización' });
  await expect(newQuotation).toBeVisible();
  await expect(page.getByTestId('width')).toHaveText('123.19 cm');
  await expect(page.getByText('$0.00')).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('lang', 'es');

  await page.getByRole('button', { name: 'Hablar inglés' }).click();
  await page.getByRole('button', { name: 'Medir en pulgadas' }).click();
  await page.getByRole('button', { name: 'Cobrar en euros' }).click();

  const inEnglish = async () => {
    await expect(page.getByRole('button', { name: 'New quote' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Work orders' })).toBeVisible();
    // The same width as before, since 123.19 / 2.54 = 48.5 inches.
    await expect(page.getByTestId('width')).toHaveText('48 1/2″');
    await expect(page.getByText('0,00 €')).toBeVisible();
    await expect(page.locator('html')).toHaveAttribute('lang', 'en');
  };
  await inEnglish();
  // Waits until the last choice has been stored, because a reload before that could lose it.
  await expect(page.getByTestId('stored')).toHaveText('Cobrar en euros');
  await page.reload();
  await inEnglish();
});

test('saved quotations appear on the home screen, newest first, and survive a restart', async ({ page }) => {
  await page.goto('/frame');
  const save = page.getByRole('button', { name: 'Guardar una cotización' });
  for (let count = 1; count <= 4; count++) {
    await save.click();
    // Each row is awaited before the next press, so the quotations are saved one after another and
    // their order is certain.
    await expect(page.getByText(`0 piezas · ${count}/12/2026`)).toBeVisible();
  }
  await page.getByRole('button', { name: 'Aprobar la última' }).click();

  const rows = page.getByRole('button', { name: /piezas · / });
  const newestThree = async () => {
    // Four were saved, so the oldest has dropped off the list.
    await expect(rows).toHaveCount(3);
    await expect(rows.first()).toContainText('Vidriería La Esperanza');
    await expect(rows.first()).toContainText('$17,402.00');
    await expect(rows.first()).toContainText('Aprobada');
    await expect(rows.last()).toContainText('Constructora Peñasco');
    await expect(page.getByText('$43,505.00')).toBeVisible();
  };
  await newestThree();
  await page.reload();
  await newestThree();
});
