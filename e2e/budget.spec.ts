/*
 * Walks one budget from an empty form to an entry of the history, in a single test whose steps
 * build on each other. The amounts typed at the start reappear in the total, the shared PDF and
 * the saved entry, so a changed number has to be followed through all of them. Later steps leave
 * the form by going back, by a reload and by discarding, and check what survives each way out.
 */
import { button, field } from './find';
import { expect, test, type Locator } from './walk';
import { textOfSharedPaper } from './shared-paper';
import { storedText } from './stored-records';

/**
 * Presses key by key where `fill` would set the text at once, so the field also goes through
 * half-typed values such as "5.".
 */
async function typeInto(input: Locator, ...keys: string[]) {
  await input.click();
  for (const key of keys) await input.press(key);
}

test('free concepts become a budget, a contract with photos, and an entry of the history', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Presupuesto').click();
  const contract = button(page, 'PDF Contrato (con firmas)');
  await expect(contract).toBeDisabled();
  await expect(page.getByText('Falta: Descripción del concepto')).toBeVisible();

  await field(page, 'Precio unitario (MXN)').fill('1,500');
  await expect(page.getByText('Falta la descripción: no se suma.')).toBeVisible();
  await field(page, 'Descripción del concepto').fill('Retiro de ventanas');
  await expect(page.getByText(/^Falta: /)).toBeHidden();
  const quantity = field(page, 'Cantidad');
  // The fraction may stand while the field has the focus. On blur 5.5 becomes 5, and the hint
  // about whole numbers appears.
  await typeInto(quantity, 'Backspace', '5', '.', '5');
  await expect(quantity).toHaveValue('5.5');
  await quantity.blur();
  await expect(quantity).toHaveValue('5');
  await expect(page.getByText('Solo cuentan enteros.')).toBeVisible();
  await typeInto(quantity, 'Backspace', '0', '.', '5');
  // 0.5 counts as one piece: 1 × 1,500.00, not 0 and not 750.
  await expect(page.getByText('Importe: $1,500.00')).toBeVisible();
  await quantity.fill('1,200');
  // The comma separates thousands here: 1,200 × 1,500 = 1,800,000. Read as a decimal sign it would
  // give a far smaller amount.
  await expect(page.getByText('Importe: $1,800,000.00')).toBeVisible();
  await quantity.fill('5');
  await expect(page.getByText('Solo cuentan enteros.')).toBeHidden();
  await expect(page.getByText('Importe: $7,500.00')).toBeVisible();

  await button(page, 'Agregar').click();
  await field(page, 'Descripción del concepto').last().fill('Andamio:\n- dos días');
  await field(page, 'Precio unitario (MXN)').last().fill('800.5');
  await button(page, 'Agregar').click();
  await button(page, 'Eliminar concepto 3').click();
  await page.getByRole('switch', { name: /^IVA 16%/ }).click();
  // 5 × 1,500 + 800.50 = 8,300.50, and 16% on top is 1,328.08, together 9,628.58. The third
  // concept was removed again and adds nothing.
  await expect(page.getByTestId('budget-total')).toHaveText('$9,628.58');

  // The wait starts before the click, or the chooser could open before anything listens for it.
  const choosing = page.waitForEvent('filechooser');
  await button(page, 'Del álbum').click();
  await (await choosing).setFiles('assets/images/icon.png');
  await expect(page.getByRole('img', { name: 'Foto 1' })).toBeVisible();
  await contract.click();
  // 70% of 9,628.58 is 6,740.006, which the paper shows as 6,740.01. `[^]*` also runs across line
  // breaks, so the pattern checks the order of the parts and not their distance.
  expect(await textOfSharedPaper(page)).toMatch(
    /5\s+Retiro de ventanas\s+\$1,500.00\s+\$7,500.00\s+1\s+Andamio:\s+\$800.50\s+\$800.50\s+- dos días\n[^]*Anticipo \(70%\):\s+\$6,740.01[^]*Evidencia[^]*Nombre del cliente/,
  );

  await page.goBack();
  await button(page, 'Presupuesto').click();
  await expect(field(page, 'Descripción del concepto').last()).toHaveValue('Andamio:\n- dos días');
  await button(page, 'Guardar en Historial').click();
  await expect(page.getByText('Presupuesto guardado en el historial.')).toBeVisible();
  await button(page, 'OK').click();
  // With photos it is stored only as the page ends, which often comes too late.
  await button(page, 'Quitar foto 1').click();
  await field(page, 'Precio unitario (MXN)').last().fill('900');
  // Reloading before the draft is stored would bring back the old price, so the walk waits for the
  // new one to arrive.
  await expect.poll(() => storedText(page, '@tolvarinesca_unfinished_budget_v1')).toContain(':900');
  await page.reload();
  await expect(field(page, 'Precio unitario (MXN)').last()).toHaveValue('900');
  await button(page, 'Guardar en Historial').click();
  await button(page, 'Actualizar').click();
  await expect(page.getByText('Los cambios de la cotización quedaron guardados.')).toBeVisible();
  await button(page, 'OK').click();
  // This price is never saved. Leaving without saving has to drop it together with the rest of the
  // form, which then opens empty.
  await field(page, 'Precio unitario (MXN)').last().fill('1');
  await button(page, 'Atrás').click();
  await button(page, 'Salir sin guardar').click();
  await button(page, 'Presupuesto').click();
  await expect(field(page, 'Descripción del concepto')).toHaveValue('');
  await page.goto('/history');
  // Two saves made one entry, as the second one updated the first.
  await expect(page.getByText('1 resultados')).toBeVisible();
  await button(page, /#\d+/).click();
  await expect(page.getByText('5 × Retiro de ventanas')).toBeVisible();
});
