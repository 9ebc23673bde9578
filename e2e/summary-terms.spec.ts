/*
 * Changes quotations on their summary page and checks that the changes reach the price, the page
 * or the PDF. The tests read a price first and compare later ones with it, so what they expect is
 * a difference, a multiple or an order and not a fixed total. Each begins a quotation of its own.
 */
import { button, field, group } from './find';
import { expect, test } from './walk';
import { textOfSharedPaper } from './shared-paper';
import { storeSettings } from './stored-records';
import { beginQuotation, configureWindow, finalPrice } from './wizard';

test('changed hardware is priced, and kept for later pieces of its kind', async ({ page }) => {
  await beginQuotation(page, 'Herrería Robles');
  await configureWindow(page, '150', '120');
  const price = await finalPrice(page);
  // A locator is looked up anew at each use, so this one also serves for the second piece further
  // down.
  const hardwareCosts = page.getByText('$478.00').filter({ visible: true });

  await button(page, 'Editar herrajes').click();
  // These are the same two edits that are saved further down, but cancelled here, so the price has
  // to stay exactly as it was.
  await page.getByRole('switch', { name: 'Jaladera' }).click();
  await field(page, 'Cantidad · Carretilla').fill('4');
  await button(page, 'Cancelar').click();
  expect(await finalPrice(page)).toBe(price);

  await button(page, 'Editar herrajes').click();
  await page.getByRole('switch', { name: 'Jaladera' }).click();
  await field(page, 'Cantidad · Carretilla').fill('4');
  await button(page, 'Guardar configuración').click();
  // Two more wheels at 25, no handle at 35: in its own card and among the costs.
  await expect(hardwareCosts).toHaveCount(2);
  // Costs rise by 2 × 25 − 35 = 15 and the price by 15 / 0.55, about 27.27. One decimal of
  // precision allows a difference of less than 0.05.
  expect(await finalPrice(page)).toBeCloseTo(price + 15 / 0.55, 1);
  // Saved once more, it is still what somebody typed.
  await button(page, 'Editar herrajes').click();
  await button(page, 'Guardar configuración').click();

  await button(page, 'Agregar pieza').click();
  // Other measures, yet the same hardware costs are expected, and a handle that is off without
  // anyone touching its switch for this piece.
  await configureWindow(page, '90', '60');
  await expect(hardwareCosts).toHaveCount(2);
  await expect(page.getByText('Desactivado').filter({ visible: true })).toHaveCount(1);
});

test('expenses, concepts, discount and notes reach the price and the PDF', async ({ page }) => {
  await beginQuotation(page, 'Ana Torres');
  await configureWindow(page, '150', '120');
  const price = await finalPrice(page);

  await button(page, 'Editar otros gastos y maniobras').click();
  await field(page, 'Monto total (MXN)').fill('1500');
  await button(page, 'Guardar gastos').click();

  await button(page, 'Editar conceptos adicionales').click();
  // Three rows, so that the first can stay blank and be deleted while another follows it that a
  // second tap might take.
  for (let row = 0; row < 3; row += 1) await button(page, 'Agregar partida').click();
  await field(page, 'Partida 2: Descripción').fill('Retiro de la ventana anterior');
  await field(page, 'Partida 2: Importe').fill('850');
  await field(page, 'Partida 3: Descripción').fill('Flete sin costo');
  // An impatient second tap doesn't take the next one too.
  await button(page, 'Eliminar partida 1').dblclick();
  await button(page, 'Guardar partidas').click();
  await expect(page.getByText('Retiro de la ventana anterior · Flete sin costo')).toBeVisible();

  // Typed with a decimal comma: 12.5 % off leaves a factor of 0.875. For a price of 1,000 the
  // total would be (1,000 + 1,500 + 850) × 0.875 = 2,931.25. It is polled because the price
  // follows the typing with some delay.
  await field(page, 'Porcentaje del descuento').fill('12,5');
  await expect.poll(() => finalPrice(page)).toBeCloseTo((price + 1500 + 850) * 0.875, 1);
  // Also at the top, six screens above the costs.
  const shown = await page.getByTestId('quote-final-price').textContent();
  await expect(group(page, `PRECIO FINAL: ${shown}`)).toBeVisible();

  await button(page, 'Editar notas para el cliente').click();
  await field(page, 'Notas').fill('Entrega en tres semanas');
  await button(page, 'Guardar notas').click();
  await expect(button(page, 'Editar notas para el cliente')).toBeFocused();
  await button(page, 'Editar nombre y subtítulo del PDF').click();
  await field(page, 'Nombre de empresa').fill('Vidrios del Norte');
  await page.getByTestId('save-pdf-branding').click();

  await button(page, 'Generar PDF').click();
  const text = await textOfSharedPaper(page);
  for (const words of ['Vidrios del Norte', 'Retiro de la ventana anterior', 'Entrega en tres semanas']) {
    // Compared in lower case, so words that the paper sets in capitals still count.
    expect(text.toLowerCase()).toContain(words.toLowerCase());
  }
  // The concept without an amount is on the page, as checked above, but not on the paper.
  expect(text).not.toContain('Flete');

  // All of it was agreed for the quotation, not for its first piece.
  await button(page, 'Agregar pieza').click();
  await configureWindow(page, '150', '120');
  await expect(page.getByText('Entrega en tres semanas').filter({ visible: true })).toBeVisible();
  // The window counts twice, the expenses and the concept once: at 1,000 a piece, (2,000 + 2,350)
  // × 0.875 = 3,806.25.
  await expect.poll(() => finalPrice(page)).toBeCloseTo((2 * price + 1500 + 850) * 0.875, 1);
});

test('a door names its accessory bars, what lacks a price and the cut that no bar can give, and charges planks either way', async ({
  page,
}) => {
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  // Only Batiente gets a price here, so the other three profiles have to be named below as lacking
  // one.
  await storeSettings(page, { perfilesPuertaAbatible: { Batiente: { natural: 800 } } });
  await beginQuotation(page, 'Luis Mena');
  await button(page, /^Línea Nacional/).click();
  await button(page, /^Puerta abatible ligera/).click();
  await field(page, 'Ancho total').fill('90');
  // Taller than the 605 cm that a bar can give, which brings up the warning checked below.
  await field(page, 'Alto total').fill('620');
  await button(page, 'Perfil inferior: Zoclo 2 venas').click();
  await button(page, 'Perfil superior: Cabezal').click();
  await button(page, 'Seleccionar Color').click();
  await button(page, 'Continuar a cuadrícula o panel de relleno').click();
  await button(page, 'Sin cuadrícula').click();
  await button(page, /^Duela sencilla/).click();
  await button(page, /^Nogal/).click();
  await button(page, 'Continuar diseñando').click();
  await field(page, 'Solera lisa: Barras de 6.10 m').fill('2');
  await button(page, 'Agregar: Solera lisa').click();
  await button(page, 'Continuar al Resumen').click();

  await expect(page.getByText('Duela sencilla · Nogal')).toBeVisible();
  await expect(page.getByText('Sin precio por barra: Cerco Chapa, Zoclo 2 venas, Cabezal')).toBeVisible();
  await expect(page.getByText('Solera lisa · aluminio_brillante')).toBeVisible();
  await expect(page.getByText(/excede la barra útil de 605\.00 cm/).first()).toBeVisible();
  const byLength = await finalPrice(page);
  // Whole bars have to cost more than the metres used, and going back has to give the first price
  // again exactly, so switching leaves no trace.
  await button(page, 'Barras completas, $6,300.00').click();
  expect(await finalPrice(page)).toBeGreaterThan(byLength);
  await button(page, /^Solo metros/).click();
  expect(await finalPrice(page)).toBe(byLength);
});
