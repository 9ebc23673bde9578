/*
 * Builds a formula on a stage page and compares its result for a named number and a typed one. The
 * height there is 150 cm.
 */
import { button, field } from './find';
import { expect, test } from './walk';

test('a formula starts from either side of the opening and takes a named number or a typed one', async ({ page }) => {
  await page.goto('/formula');
  await button(page, 'ALTURA').click();
  await button(page, 'Agregar operación').click();
  await expect(page.getByText('Cada operación necesita un número válido.')).toBeVisible();
  await expect(page.getByRole('group', { name: 'Valor fijo' }).getByRole('button')).toHaveCount(2);

  // The named number is 2, as 150 - 2 = 148, and cannot be typed over. The typed 2,5 gives 147.50.
  await button(page, 'holgura').click();
  await expect(page.getByText('(ALTURA - {holgura} cm)')).toBeVisible();
  await expect(page.getByText('Resultado: 148.00 cm')).toBeVisible();
  await expect(field(page, 'Valor')).not.toBeEditable();

  await button(page, 'Valor fijo').click();
  await field(page, 'Valor').fill('2,5');
  await expect(page.getByText('Resultado: 147.50 cm')).toBeVisible();
});
