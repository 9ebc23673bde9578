/*
 * Checks that `followHistory` brings the stored inventory into line with a history that changed
 * without it. Each test builds an inventory by passing one state through the inventory and
 * purchase functions, saves it directly, stores a history that disagrees with it, and runs the
 * follow-up. The glass must then be gone from stock and its reservation consumed.
 */
import { expect, test } from 'vitest';
import { persistHistory } from '@/lib/history/history-store';
import { paneQuotation, stockOf } from '@/lib/inventory/inventory-fixture';
import { loadInventoryState, saveInventoryState } from '@/lib/inventory/store';
import type { InventoryState } from '@/lib/inventory/types';
import { startQuotationProduction } from '@/lib/inventory/work-orders/start-production';
import { cancelDeletedQuotation, createQuotationWorkOrder } from '@/lib/inventory/work-orders/work-orders';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import { createPurchaseOrder } from '@/lib/purchases/purchasing';
import { receivePurchaseLine } from '@/lib/purchases/receiving';
import { saveInventorySupplier } from '@/lib/purchases/suppliers';
import type { Quotation } from '@/lib/quote/quotation';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { followHistory } from './follow-history';

const pane = paneQuotation('1', { ancho: 90, alto: 80 });
const tempered = { templado: true, templadoSupplyMode: 'purchased_to_size' } as const;
/**
 * Marked as tempered and purchased to size, the glass has to come through a purchase order, which
 * `order` and `receive` then play out.
 */
const piezas = pane.piezas.map((piece) => ({ ...piece, ...tempered }));
const quotation: Quotation = { ...pane, status: 'en_proceso', piezas };
/**
 * A purchase order needs a supplier's id, so one is saved before anything else.
 */
const empty = saveInventorySupplier(stockOf(), { name: 'Vidrios' });

function order(state: InventoryState): InventoryState {
  const needs = buildPurchaseCandidates(state).map(({ id }) => id);
  return createPurchaseOrder(state, state.suppliers[0]?.id ?? '', needs, '');
}

function receive(state: InventoryState): InventoryState {
  const [purchase] = state.purchases;
  const line = { purchaseId: purchase?.id ?? '', lineId: purchase?.lines[0]?.id ?? '' };
  return receivePurchaseLine(state, { ...line, quantity: 1, location: '' });
}

test('a job in production takes the glass that came while its quotation was deleted, once that is brought back', async () => {
  // Read from the inside out: production starts without glass, the pane is ordered, and only then
  // is the quotation deleted.
  const deleted = cancelDeletedQuotation(order(startQuotationProduction(empty, quotation)), '1');
  await saveInventoryState(receive(deleted));
  // With its job cancelled, the pane that arrives is claimed by nobody and stays in stock.
  expect((await loadInventoryState()).lots).toHaveLength(1);

  await persistHistory([quotation]);
  await followHistory(DEFAULT_SETTINGS);
  expect(await loadInventoryState()).toMatchObject({ lots: [], reservations: [{ status: 'consumed' }] });
});

test('glass that an earlier version kept in stock for a finished order is used up', async () => {
  // The order is created but its production isn't started, so the pane that arrives is held and
  // not used.
  const held = receive(order(createQuotationWorkOrder(empty, quotation)));
  const workOrders = held.workOrders.map((each) => ({ ...each, status: 'completed' as const }));
  await saveInventoryState({ ...held, workOrders });
  expect((await loadInventoryState()).lots).toHaveLength(1);

  // Delivered, the job is skipped by the step for quotations in 'en_proceso'; `consumeHeldPanes`
  // has to use up the pane.
  await persistHistory([{ ...quotation, status: 'entregado' }]);
  // A failure in here is only logged, never thrown, so the stored state below is what shows
  // whether it worked.
  await followHistory(DEFAULT_SETTINGS);
  expect(await loadInventoryState()).toMatchObject({ lots: [], reservations: [{ status: 'consumed' }] });
});
