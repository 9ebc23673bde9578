/*
 * Checks the order of the materials for a supplier against a job that lacks a rail, before and
 * after the supplier offers that rail.
 */
import { expect, test } from 'vitest';
import { at, RAIL, railQuotation, stockOf } from '@/lib/inventory/inventory-fixture';
import { createQuotationWorkOrder } from '@/lib/inventory/work-orders/work-orders';
import { offerableMaterials } from './offerable-materials';
import { saveInventorySupplier, saveSupplierMaterialOffer } from './suppliers';

test('what a job lacks comes first, until the supplier offers it', () => {
  const quotation = railQuotation('1', 300);
  const needed = createQuotationWorkOrder(stockOf(), quotation, at(1));
  const state = saveInventorySupplier(needed, { name: 'Aluminios' }, at(2));
  const firstFor = (record: typeof state) =>
    record.suppliers.map((supplier) => offerableMaterials(record, [quotation], supplier)[0]?.id);
  // The rail must not be first in the stock anyway, or the next check would prove nothing.
  expect(state.items[0]?.id).not.toBe(RAIL);
  expect(firstFor(state)).toEqual([RAIL]);
  const offer = { materialId: RAIL, presentation: 'Tramo', unitPrice: 500, currency: 'MXN', leadTimeDays: null };
  const [supplier] = state.suppliers;
  // Once offered, the rail loses its precedence, and the first material of the stock leads again.
  expect(firstFor(saveSupplierMaterialOffer(state, supplier?.id ?? '', offer, at(3)))).toEqual([state.items[0]?.id]);
});
