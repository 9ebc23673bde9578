/*
 * Checks who gets a bar of rail once a change sets it free, brings it in or calls off a purchase.
 * Small steps that turn one state into the next are chained into a starting stock, one more step
 * is applied, and shareFreeStock gets the states before and after it. What counts is the list of
 * orders that still wait, in the order of their reservations. The later tests also share after
 * each step in a row, because a quotation that is cancelled and approved again depends on what was
 * shared in between.
 */
import { expect, test } from 'vitest';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import { cancelPurchaseOrder, createPurchaseOrder } from '@/lib/purchases/purchasing';
import { receivePurchaseLine } from '@/lib/purchases/receiving';
import { saveInventorySupplier, saveSupplierMaterialOffer } from '@/lib/purchases/suppliers';
import { at, RAIL, railQuotation, stockOf } from '../inventory-fixture';
import { addInventoryLot } from '../lots';
import type { InventoryState } from '../types';
import { applyProductionAdjustment } from '../work-orders/production-adjustment';
import { startQuotationProduction } from '../work-orders/start-production';
import { cancelReadyQuotationWorkOrder, createQuotationWorkOrder } from '../work-orders/work-orders';
import { releaseQuotationInventory } from './reservations';
import { shareFreeStock } from './share-free-stock';

type Change = (state: InventoryState) => InventoryState;

const bars = (id: string, quantity: number) => ({ id, materialId: RAIL, quantity });
/**
 * A cut of 600 needs a bar of its own, so two orders compete for one bar. Approving again with 598
 * stands for a corrected quotation.
 */
const approve =
  (id: string, cut = 600): Change =>
  (state) =>
    createQuotationWorkOrder(state, railQuotation(id, cut), at(5));
/**
 * Needs no approval first: two rows below start P directly from stock.
 */
const produce =
  (id: string, cut = 600): Change =>
  (state) =>
    startQuotationProduction(state, railQuotation(id, cut), at(6));
const cancel =
  (id: string): Change =>
  (state) =>
    cancelReadyQuotationWorkOrder(state, id, at(7));
/**
 * At 610 the bar gives one cut of 600, never two. Its lot id is fixed, so a scenario enters it
 * once.
 */
const enterBar: Change = (state) => {
  const dates = { createdAt: at(8), updatedAt: at(8) };
  const lot = { ...bars('entered', 1), kind: 'full_bar', lengthCm: 610, location: '', note: '', ...dates } as const;
  return addInventoryLot(state, { lot, movementId: 'entry' });
};
/** Buys what is missing for an order that was just approved. */
const buy: Change = (state) => {
  const supplied = saveInventorySupplier(state, { name: 'Aluminios' }, at(1));
  const offer = { materialId: RAIL, presentation: 'Tramo', unitPrice: 1, currency: 'MXN', leadTimeDays: null };
  // The supplier's id is made from the time it was saved, so both calls must use the same hour.
  const offered = saveSupplierMaterialOffer(supplied, `supplier:${at(1)}`, offer, at(1));
  // Orders approved after this step are not in the purchase, and so do not count as having their
  // bar on order.
  const missing = buildPurchaseCandidates(offered).map(({ id }) => id);
  return createPurchaseOrder(offered, `supplier:${at(1)}`, missing, '', at(6));
};
const receive: Change = (state) => {
  const [purchase] = state.purchases;
  // Only the first line comes in, also when the purchase was made for two orders.
  const ordered = { purchaseId: purchase?.id ?? '', lineId: purchase?.lines[0]?.id ?? '' };
  return receivePurchaseLine(state, { ...ordered, quantity: 1, location: '' }, at(8));
};
const callOffPurchase: Change = (state) => cancelPurchaseOrder(state, state.purchases[0]?.id ?? '', at(8));
/**
 * Fits only states in which P is in production; the rows add the kind and the material.
 */
const adjust = { workOrderId: 'work-order:P', note: 'Mal corte', movementId: 'adjusted' };

/**
 * Nothing is shared between these steps, so a shortage stays open although a bar lies free.
 */
const after = (stock: InventoryState, ...changes: Change[]) => changes.reduce((state, change) => change(state), stock);

/** The orders that wait, and whether they have their bar. */
const waiting = ({ reservations }: InventoryState) =>
  reservations
    .filter(({ status }) => status === 'active' || status === 'shortage')
    .map(({ quotationId, status }) => `${quotationId} ${status}`);

test.each<[string, InventoryState, Change, string[]]>([
  ['stock is entered', after(stockOf(), approve('A'), approve('B')), enterBar, ['A active', 'B shortage']],
  ['an order is cancelled', after(stockOf(bars('lot', 1)), approve('A'), approve('B')), cancel('A'), ['B active']],
  [
    'a quotation is deleted',
    after(stockOf(bars('lot', 1)), approve('A'), approve('B')),
    (state) => releaseQuotationInventory(state, 'A', at(7)),
    ['B active'],
  ],
  [
    'a production start leaves a remnant',
    after(stockOf(bars('lot', 1)), approve('P', 300), approve('B', 250)),
    produce('P', 300),
    ['B active'],
  ],
  [
    'a bar arrives for a cancelled order',
    after(stockOf(), approve('A'), buy, cancel('A'), approve('B')),
    receive,
    ['B active'],
  ],
  [
    'material comes back from production',
    after(stockOf(bars('lot', 1)), produce('P'), approve('B', 250)),
    (state) => {
      // P used up the only bar, so B can get its 250 only from this remnant of 300.
      const lot = { ...bars('back', 1), kind: 'remnant', lengthCm: 300, location: '', note: '' } as const;
      const returned = { ...lot, createdAt: at(8), updatedAt: at(8) };
      return applyProductionAdjustment(state, { ...adjust, kind: 'return_to_stock', lot: returned }, at(8));
    },
    ['B active'],
  ],
  [
    'the bar of a waiting order is taken while an equal one lies free',
    after(stockOf(bars('lot', 2), bars('other', 1)), produce('P'), approve('B')),
    (state) => {
      // P used one of the two bars in this lot and B holds the second. Taking that one leaves B
      // the bar in the other lot.
      const taken = { materialId: RAIL, lotId: 'lot', quantity: 1 };
      return applyProductionAdjustment(state, { ...adjust, ...taken, kind: 'consume_extra' }, at(8));
    },
    ['B active'],
  ],
])('orders that lack it get what is free when %s', (_, state, change, expected) => {
  expect(waiting(shareFreeStock(state, change(state), () => false, at(9)))).toEqual(expected);
});

test('who has it on order comes last, a job that is over gets nothing, and a change without stock shares nothing', () => {
  // Only A has its bar on order, since B and C were approved after the purchase.
  const ordered = after(stockOf(), approve('A'), buy, approve('B'), approve('C'));
  const share = (state: InventoryState, finished: string[]) =>
    shareFreeStock(state, enterBar(state), (id) => finished.includes(id), at(9));
  // One bar for three: B and C go before A, and B was approved before C. With B over it falls to
  // C, with both over to A.
  expect(waiting(share(ordered, []))).toEqual(['A shortage', 'B active', 'C shortage']);
  expect(waiting(share(ordered, ['B']))).toEqual(['A shortage', 'B shortage', 'C active']);
  expect(waiting(share(ordered, ['B', 'C']))).toEqual(['A active', 'B shortage', 'C shortage']);
  // The purchase outlives the cancelled work order, so A, approved again, still counts as supplied
  // and B goes first.
  const again = createQuotationWorkOrder(after(stockOf(), approve('A'), buy, cancel('A')), railQuotation('A', 600));
  expect(waiting(share(approve('B')(again), []))).toEqual(['A shortage', 'B active']);

  // A bar lies free here, but both states have the same movements, purchases and links, so nothing
  // is handed out.
  const free = enterBar(ordered);
  expect(shareFreeStock(free, { ...free, updatedAt: at(9) }, () => false)).toEqual({ ...free, updatedAt: at(9) });
});

test('a quotation that is corrected finds its bar again: who has one on order leaves it, until that is called off', () => {
  const ordered = after(stockOf(bars('lot', 1)), approve('A'), approve('B'), buy);
  const share = (state: InventoryState, change: Change) => shareFreeStock(state, change(state), () => false, at(9));
  // A is over and will not come back for its bar, so B gets it although its own is on order.
  expect(waiting(shareFreeStock(ordered, cancel('A')(ordered), (id) => id === 'A'))).toEqual(['B active']);
  // Now A may return. Its bar is kept from B, which has one coming, and lies free for A's new
  // approval.
  const corrected = share(ordered, cancel('A'));
  expect(waiting(corrected)).toEqual(['B shortage']);
  expect(waiting(share(corrected, approve('A', 598)))).toEqual(['B shortage', 'A active']);
  // Without the purchase B no longer has anything to wait for, and takes the free bar.
  expect(waiting(share(corrected, callOffPurchase))).toEqual(['B active']);
  // A purchase that was called off is no stock to come, so A takes the entered bar on approval.
  const calledOff = after(stockOf(), approve('A'), buy, callOffPurchase, cancel('A'), enterBar);
  expect(waiting(approve('A')(calledOff))).toEqual(['A active']);
  // C has nothing on order, so the bar that A gave back is not kept from it.
  expect(waiting(share(approve('C')(ordered), cancel('A')))).toEqual(['B shortage', 'C active']);
});

test('of two quotations that are corrected at once the first one back waits for its own order, unless that seems to have come', () => {
  const share = (state: InventoryState, change: Change) => shareFreeStock(state, change(state), () => false, at(9));
  const ordered = after(stockOf(bars('lot', 1)), approve('A'), approve('B'), buy);
  // B comes back first and sees the free bar, but it held none before and has one on order, so it
  // waits. That leaves the bar to A.
  const again = [cancel('A'), cancel('B'), approve('B', 598), approve('A', 598)].reduce(share, ordered);
  expect(waiting(again)).toEqual(['B shortage', 'A active']);
  // B's shortage is covered by the open purchase and must not be bought twice.
  expect(buildPurchaseCandidates(again)).toEqual([]);

  // A got the entered bar while its purchase was still open. Having held one bar before, it takes
  // one again at once instead of waiting.
  const entered = share(after(stockOf(), approve('A'), buy), enterBar);
  expect(waiting([cancel('A'), approve('A', 598)].reduce(share, entered))).toEqual(['A active']);

  // What comes for a quotation meanwhile is its own, too.
  const onTheWay = after(stockOf(), approve('A'), approve('B'), buy);
  // The bar arrives while A has no work order. It was bought for A, so B, with its own on order,
  // does not get it.
  const come = [cancel('A'), receive, approve('A', 598)].reduce(share, onTheWay);
  expect(waiting(come)).toEqual(['B shortage', 'A active']);
});

test('a corrected quotation takes its own bar again, though what is on order for it would do by now', () => {
  const share = (state: InventoryState, change: Change) => shareFreeStock(state, change(state), () => false, at(9));
  // Two cuts of 600 need two bars: one is in stock, the other is bought.
  const twoCuts: Change = (state) => createQuotationWorkOrder(state, railQuotation('A', 600, 600), at(4));
  const ordered = after(stockOf(bars('lot', 1)), twoCuts, buy);
  // Corrected to one cut, A needs one bar and held one before. That is not more, so it does not
  // wait for the purchase, and B finds nothing free.
  expect(waiting([cancel('A'), approve('A'), approve('B')].reduce(share, ordered))).toEqual(['A active', 'B shortage']);
});
