/*
 * Loads three pages of an edition other than the web one in turn and looks for the words that tell
 * of the web version, its synchronization and work without internet. The text on conflicts is
 * looked for once its topic has been pressed.
 */
import { button, title } from './find';
import { expect, test } from './walk';

test('other editions tell of the one for browsers', async ({ page }) => {
  await page.goto('/erp-guide');
  await expect(page.getByText('11 temas')).toBeVisible();
  await page.getByRole('textbox').fill('web');
  await button(page, 'Guía de sincronización Web').click();
  await expect(title(page, 'Guía de sincronización')).toBeVisible();
  await button(page, /^Conflictos/).click();
  await expect(page.getByText(/Ninguna copia se descarta/)).toBeVisible();
  await page.goto('/comercial');
  await expect(title(page, 'Disponible en la versión Web')).toBeVisible();
  await page.goto('/site-blocks');
  await expect(page.getByText('¿Necesito internet para cotizar?')).toBeVisible();
});
