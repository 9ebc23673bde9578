/*
 * Follows one stock of rails through a link that first names the wrong material and is then
 * corrected. Three orders are brought into different stages before the correction: delivered but
 * still holding its bar, waiting, and in production with a bar missing. The test then looks at the
 * reservations, the new movements, what is to be bought, and the receipt of the bar that was
 * ordered under the wrong link.
 */
import { expect, test } from 'vitest';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import { createPurchaseOrder } from '@/lib/purchases/purchasing';
import { receivePurchaseLine } from '@/lib/purchases/receiving';
import { saveInventorySupplier, saveSupplierMaterialOffer } from '@/lib/purchases/suppliers';
import { at, OWN_RAIL, ownRailQuotation, RAIL, stockOf } from '../inventory-fixture';
import { setInventoryMaterialLink } from '../material-links';
import type { InventoryState } from '../types';
import { startQuotationProduction } from '../work-orders/start-production';
import { createQuotationWorkOrder } from '../work-orders/work-orders';
import { shareFreeStock } from './share-free-stock';

const RIGHT = 'material:standard-profile:aluminio_3pulg:Riel:natural';

/**
 * Linking alone only frees what was held of the other material; the sharing afterwards hands out
 * the right bars.
 */
const link = (state: InventoryState, materialId: string, hour: number, delivered: string[] = []) => {
  const isOver = (id: string) => delivered.includes(id);
  const linked = setInventoryMaterialLink(state, OWN_RAIL, materialId, at(hour), 'link', isOver);
  return shareFreeStock(state, linked, isOver, at(hour));
};

/**
 * After the status comes the material, then the lots, then the shortage: "waiting active right
 * right 0" holds the lot "right" of the right material.
 */
const ordersOf = ({ reservations }: InventoryState) =>
  reservations.map(({ quotationId, status, materialId, reservedLotIds, shortageQuantity }) =>
    [quotationId, status, materialId === RIGHT ? 'right' : 'wrong', ...reservedLotIds, shortageQuantity].join(' '),
  );

test('a corrected link gives waiting orders the right bars; what a job has used stays, and the wrong bars that come are free', () => {
  const stock = link(
    stockOf({ id: 'wrong', materialId: RAIL, quantity: 3 }, { id: 'right', materialId: RIGHT }),
    RAIL,
    2,
  );
  const delivered = createQuotationWorkOrder(stock, ownRailQuotation('delivered', 600), at(3));
  const waiting = createQuotationWorkOrder(delivered, ownRailQuotation('waiting', 600), at(3));
  // The three wrong bars go one to each order. This one needs two, so it lacks one, which is then
  // bought as the wrong material.
  const made = startQuotationProduction(waiting, ownRailQuotation('made', 600, 600), at(4));
  const supplied = saveInventorySupplier(made, { name: 'Aluminios' }, at(1));
  const offer = { materialId: RAIL, presentation: 'Tramo', unitPrice: 1, currency: 'MXN', leadTimeDays: null };
  const offered = saveSupplierMaterialOffer(supplied, `supplier:${at(1)}`, offer, at(1));
  const missing = buildPurchaseCandidates(offered).map(({ id }) => id);
  const ordered = createPurchaseOrder(offered, `supplier:${at(1)}`, missing, '', at(5));
  expect(ordersOf(ordered)).toEqual([
    'delivered active wrong wrong 0',
    'waiting active wrong wrong 0',
    'made consumed wrong wrong 1',
  ]);

  // The delivered job keeps its bar, as that is gone. The job in production keeps the lot it used,
  // but what it lacks is now of the right material.
  const corrected = link(ordered, RIGHT, 6, ['delivered']);
  const expected = ['delivered active wrong wrong 0', 'waiting active right right 0', 'made consumed right wrong 1'];
  expect(ordersOf(corrected)).toEqual(expected);
  // The release comes before the reservation, and neither of the other two orders leaves a
  // movement.
  expect(corrected.movements.slice(ordered.movements.length)).toMatchObject([
    { type: 'release', materialId: RAIL, quotationId: 'waiting' },
    { type: 'reserve', materialId: RIGHT, quotationId: 'waiting' },
  ]);
  // The wrong bar on order no longer covers the shortage, so one right bar is to be bought.
  expect(buildPurchaseCandidates(corrected)).toMatchObject([{ materialId: RIGHT, quotationId: 'made', quantity: 1 }]);

  const { id: purchaseId = '', lines = [] } = corrected.purchases[0] ?? {};
  const receipt = { purchaseId, lineId: lines[0]?.id ?? '', quantity: 1, location: '' };
  const received = receivePurchaseLine(corrected, receipt, at(7));
  expect(ordersOf(received)).toEqual(expected);
  // Only production has taken a bar out of the first lot, 3 - 1 = 2; the delivered job's is still
  // counted in it.
  expect(received.lots).toMatchObject([
    { id: 'wrong', quantity: 2 },
    { id: 'right' },
    { materialId: RAIL, quantity: 1 },
  ]);
});
