/*
 * Takes a window through finish, grid and glass, and then a second one to see what it inherits.
 * The summary stays locked until the glass has both a price and a supply. The laminate prices
 * typed for the first piece are what the second is checked against, so the two halves can't be
 * separated.
 */
import { button, title } from './find';
import { expect, test, type Page } from './walk';
import { beginQuotation, measureWindow } from './wizard';

/**
 * Looks only at visible switches, as Playwright refuses to click when a locator matches more than
 * one element.
 */
const switchOf = (page: Page, name: string) =>
  page.getByRole('switch', { name, exact: true }).filter({ visible: true });

/** From the line step to the finish. */
async function measure(page: Page) {
  await measureWindow(page, '150', '120');
  await button(page, 'Continuar').click();
}

test('a window gets its finish, no grid, and glass whose price and supply are settled', async ({ page }) => {
  await beginQuotation(page, 'Ana Torres');
  await measure(page);
  await button(page, 'Nogal').click();
  await expect(button(page, 'Nogal')).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Continuar a cuadrícula o panel de relleno').click();
  await button(page, 'Sin cuadrícula').click();

  await button(page, /^Tintex/).click();
  await switchOf(page, 'Templado').click();
  await expect(page.getByText('$600.00/m² (Tintex 6 mm)')).toBeVisible();
  const summary = button(page, 'Resumen');
  // The price is known by now, but not yet how the glass is supplied, and that alone keeps the
  // summary locked.
  await expect(summary).toBeDisabled();
  await button(page, /^Cortado en taller/).click();
  // Going back and forth once shows that the price and the supply outlive leaving the step.
  await button(page, 'Atrás').click();
  await button(page, 'Sin cuadrícula').click();
  await expect(page.getByText('$600.00/m² (Tintex 6 mm)')).toBeVisible();
  await expect(summary).toBeEnabled();

  await switchOf(page, 'Usar Laminado').click();
  const triple = page.getByRole('group', { name: 'Laminado de 3 vidrios' });
  // A thousand and more isn't a peso and some cents, which would be remembered for the next pieces too.
  await triple.getByRole('textbox', { name: 'Precio base/m²' }).fill('1,250');
  await expect(triple.getByRole('textbox', { name: 'Precio base/m²' })).toHaveValue('1250');
  // With one digit after it the comma is a decimal sign: 420.50. The first tempered pane adds 200,
  // which makes 620.50.
  await triple.getByRole('textbox', { name: 'Precio base/m²' }).fill('420,5');
  await triple.getByRole('button', { name: 'Templado' }).first().click();
  await expect(triple.getByText('Total laminado: $620.50/m²')).toBeVisible();
  await expect(page.getByText('$620.50/m² (Tintex 6 mm)')).toBeVisible();
  await summary.click();
  await expect(title(page, 'Resumen')).toBeVisible();

  // The next piece starts from the composition that this one was sold with.
  await button(page, 'Agregar pieza').click();
  await measure(page);
  // No finish is picked for this piece, and the way on is open all the same.
  await button(page, 'Continuar a cuadrícula o panel de relleno').click();
  await button(page, 'Sin cuadrícula').click();
  await switchOf(page, 'Usar Laminado').click();
  await expect(triple.getByRole('textbox', { name: 'Precio base/m²' })).toHaveValue('420.5');
  // The base price of 420.50 is carried over, but the 200 for tempering is not.
  await expect(triple.getByText('Total laminado: $420.50/m²')).toBeVisible();
});
