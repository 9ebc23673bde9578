/*
 * Follows a shortage from an approved quotation to the paid purchase, across the pages for
 * history, purchases, finances and reports. The quotations are written to storage, and the rest is
 * done by hand as a user would. The first test makes the supplier and its price, calls one order
 * off, and takes in and pays a second. The other watches from one tab how a shortage comes and
 * goes through what a second tab does.
 */
import { railQuotation } from '../lib/inventory/inventory-fixture';
import { button, field } from './find';
import { storeQuotations } from './stored-records';
import { expect, test } from './walk';

test('what an approved quotation lacks is offered, ordered, taken in and paid', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Compras')).toBeVisible();
  // 580 and 560 don't fit together into a bar of 610 cm, so two bars are lacking. The amounts
  // below rest on that.
  const quotation = railQuotation('1767225600000', 580, 560);
  await storeQuotations(page, [
    {
      ...quotation,
      cliente: { ...quotation.cliente, nombre: 'Hotel Miramar' },
      ivaActivo: false,
      precioRecomendado: 9000,
    },
  ]);
  // The shortage comes from the approval, so this has to happen before anything can be bought.
  await page.goto('/history');
  await button(page, /^Hotel Miramar/).click();
  await button(page, /^Cambiar Estado/).click();
  await button(page, 'Aprobada').last().click();
  await expect(button(page, /^Hotel Miramar/)).toContainText('Aprobada');
  await page.goto('/purchases');
  await button(page, 'Nueva compra').click();
  await expect(page.getByText(/^Agrega el primer proveedor/)).toBeVisible();
  await button(page, 'Cancelar').click();
  await button(page, 'Proveedores').click();
  await button(page, 'Agregar proveedor').click();
  await field(page, 'Nombre *').fill('Aluminios del Norte');
  await button(page, 'Guardar').click();
  await button(page, /^Aluminios del Norte/).click();
  await button(page, 'Vincular material').click();
  await field(page, 'Buscar material').fill('riel · línea nacional 2 pulgadas · natural');
  await button(page, /^Riel/).click();
  await field(page, 'Presentación *').fill('Tramo de 6.10 m');
  // Here the comma is a decimal sign and gives 450.00, while '6,300' further down is read as six
  // thousand three hundred.
  await field(page, 'Precio unitario').fill('450,00');
  await expect(page.getByText('por barra')).toBeVisible();
  await field(page, 'Moneda').fill('usd');
  await field(page, 'Longitud de barra/rollo (cm)').fill('610');
  await button(page, 'Guardar').click();
  await page.getByText('Tramo de 6.10 m · 610 cm · USD 450.00 · Entrega sin definir').click();
  // The material linked before must still be marked when the entry is opened again, or saving a
  // new price would lose the link.
  await expect(button(page, /^Riel.* · Natural$/)).toHaveAttribute('aria-pressed', 'true');
  await field(page, 'Precio unitario').fill('480');
  await button(page, 'Guardar').click();
  await expect(page.getByText('Tramo de 6.10 m · 610 cm · USD 480.00 · Entrega sin definir')).toBeVisible();
  await button(page, 'Atrás').click();

  await button(page, 'Nueva compra').click();
  // Pressed with nothing chosen, to see the refusal before a proper request is made.
  await button(page, 'Crear solicitud').click();
  await expect(page.getByText('Selecciona proveedor y al menos un faltante vinculado.')).toBeVisible();
  await button(page, 'Aluminios del Norte').click();
  await page
    .getByRole('checkbox', { name: /^Riel · natural. Hotel Miramar · Riel · Línea Nacional 2 pulgadas/ })
    .click();
  await button(page, 'Crear solicitud').click();
  const order = button(page, /^Aluminios del Norte 1 material/);
  await order.click();
  // Two bars at the corrected price: 2 × 480 = 960.
  await expect(order).toContainText('USD 960.00');
  // The open order already covers what is lacking, so there is nothing left to buy.
  await expect(button(page, 'Nueva compra')).toBeDisabled();
  await button(page, 'Cancelar pendiente').click();
  await button(page, 'Cancelar compra').click();
  await expect(order).toContainText('CANCELADA');
  await expect(button(page, /^Recibir/)).toBeHidden();

  // What was called off is missing again.
  await button(page, 'Nueva compra').click();
  await button(page, 'Aluminios del Norte').click();
  await page.getByRole('checkbox', { name: /^Riel · natural/ }).click();
  await button(page, 'Crear solicitud').click();
  // The cancelled order stays in the list under the same name. Without the filter the locator
  // would match both, and a click on two matches fails.
  const orderAgain = order.filter({ hasNotText: 'CANCELADA' });
  await orderAgain.click();
  await button(page, 'Marcar ordenada').click();
  // The bars arrive one at a time, so the order has to stay open for a second delivery after the
  // first.
  for (const received of ['1 de 2', '2 de 2']) {
    await button(page, /^Recibir/).click();
    await page.getByLabel(/^Cantidad recibida/).fill('1');
    await button(page, 'Registrar recepción').click();
    await expect(page.getByText(`Tramo de 6.10 m · Recibido ${received}`)).toBeVisible();
  }
  await expect(orderAgain).toContainText('RECIBIDA');
  await expect(button(page, 'Nueva compra')).toBeDisabled();

  await page.goto('/finances');
  await button(page, 'Registrar abono').click();
  await page.getByRole('radio', { name: /^Hotel Miramar/ }).click();
  await field(page, 'Importe *').fill('6,300');
  await button(page, 'Guardar').click();
  await expect(page.getByText('+$6,300.00')).toBeVisible();
  await button(page, 'Pagar compra').click();
  await page
    .getByRole('radio', { name: /^Compra de Riel · Línea Nacional 2 pulgadas · Natural\. .*Aluminios del Norte/ })
    .click();
  // One more than the 960 owed, to see that a purchase can't be overpaid. The exact amount passes
  // right after.
  await field(page, 'Importe *').fill('961');
  await button(page, 'Guardar').click();
  await expect(page.getByText('El pago supera el saldo pendiente de la compra.')).toBeVisible();
  await field(page, 'Importe *').fill('960,00');
  await button(page, 'Guardar').click();
  // Of the 9,000 of the quotation 6,300 are paid, so it still counts as owing 2,700; the purchase
  // is settled and drops out.
  await expect(page.getByText('1 cotizaciones · 0 compras')).toBeVisible();
  await expect(page.getByText('Pago de compra · Aluminios del Norte')).toBeVisible();

  await page.goto('/reports');
  // Income in pesos and the payment in dollars stay two balances and aren't netted against each
  // other.
  for (const balance of ['$6,300.00', '-USD 960.00']) await expect(page.getByText(balance).last()).toBeVisible();
  await expect(page.getByText('No hay faltantes en el periodo.')).toBeVisible();
});

test('what a job lacks that another tab has made is offered once the page was left, and no more once it is delivered', async ({
  page,
}) => {
  await page.goto('/purchases');
  // Nothing is stored yet. The page stands open from here on while the other tab changes the
  // records.
  await expect(button(page, 'Nueva compra')).toBeDisabled();
  await storeQuotations(page, [railQuotation('1767225600000', 580)]);
  const other = await page.context().newPage();
  await other.goto('/history');
  await button(other, /^Ana Torres/).click();
  await button(other, /^Cambiar Estado/).click();
  await button(other, 'Aprobada').last().click();
  await expect(button(other, /^Ana Torres/)).toContainText('Aprobada');

  // Goes to the suppliers and back without loading the page anew, so a change of the other tab has
  // to be noticed on the return.
  const comeBack = async () => {
    await page.bringToFront();
    await button(page, 'Proveedores').click();
    await button(page, 'Atrás').click();
  };
  await comeBack();
  await expect(button(page, 'Nueva compra')).toBeEnabled();

  await other.bringToFront();
  await button(other, /^Cambiar Estado/).click();
  // The same quotation, now delivered, lacks nothing more, so the button that had become usable
  // has to be disabled again.
  await button(other, 'Entregada').last().click();
  await expect(button(other, /^Ana Torres/)).toContainText('Entregada');
  await comeBack();
  await expect(button(page, 'Nueva compra')).toBeDisabled();
});
