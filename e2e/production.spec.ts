/*
 * Checks the end of a work order that two tabs hold open at the same time. The records are made by
 * the inventory code itself and written straight to storage, so no quotation has to be clicked
 * together first. Both tabs are brought to the point of finishing before either confirms, and then
 * one confirms after the other.
 */
import { RAIL, railQuotation, stockOf } from '../lib/inventory/inventory-fixture';
import { startQuotationProduction } from '../lib/inventory/work-orders/start-production';
import { button } from './find';
import { storeOperations, storeQuotations } from './stored-records';
import { expect, test, type Page } from './walk';

test('who cuts is told that a remnant is meant; an order that two tabs finish has ended once and lacks nothing more', async ({
  page,
}) => {
  // 150 and 150 fit into the remnant of 404.7 cm, 600 doesn't. That makes the one consumed
  // material and the one shortage that both tabs show.
  const quotation = railQuotation('1700000000001', 150, 150, 600);
  const remnant = stockOf({ id: 'lot', materialId: RAIL, kind: 'remnant', lengthCm: 404.7 });
  const { lots, reservations, movements, workOrders } = startQuotationProduction(remnant, quotation);
  await page.goto('/');
  await expect(button(page, 'Inventario')).toBeVisible();
  await storeQuotations(page, [{ ...quotation, status: 'en_proceso' }]);
  await storeOperations(page, { lots, reservations, movements, workOrders });

  const other = await page.context().newPage();
  const orderIn = (tab: Page) => button(tab, /^Ana Torres/);
  for (const tab of [page, other]) {
    await tab.bringToFront();
    await tab.goto('/production');
    await orderIn(tab).click();
    await expect(button(tab, 'Faltantes y revisión (1)')).toBeVisible();
    await button(tab, 'Material consumido (1)').click();
    await expect(tab.getByText('Riel · natural · de retazo 404.7 cm · Almacén')).toBeVisible();
    await button(tab, 'Terminar').click();
  }
  for (const tab of [page, other]) {
    await tab.bringToFront();
    // The second tab confirms an order that has already ended, and has to arrive at the same
    // state.
    await button(tab, 'Terminar').last().click();
    await expect(orderIn(tab)).toContainText('TERMINADA');
    await expect(button(tab, 'Faltantes y revisión (1)')).toBeHidden();
    // A message about a failure would hold it.
    await button(tab, 'Atrás').click();
  }
  await button(other, 'Órdenes de trabajo').click();
  await expect(orderIn(other)).toContainText('Terminada');
  await expect(orderIn(other)).not.toContainText('FALTANTES');
});
