/*
 * Checks how approving, starting, cancelling, deleting and completing a quotation move its stock,
 * holds and work order. Each test threads one inventory state through these calls: every step
 * takes the state that the previous one returned. Earlier states stay usable, so several tests
 * branch twice from the same one. Where a step has nothing to do, `toBe` demands the very same
 * object back, not just an equal one. Times are passed in where ids or dates are compared, because
 * the default is the current time.
 */
import { describe, expect, test } from 'vitest';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import type { Quotation } from '@/lib/quote/quotation';
import { at, CLEAR_GLASS, paneQuotation, RAIL, railQuotation, stockOf } from '../inventory-fixture';
import { fillShortages } from '../reservations/reservations';
import type { InventoryState } from '../types';
import { waitAgainAfterDeletion } from './missing-orders';
import { startQuotationProduction } from './start-production';
import {
  cancelDeletedQuotation,
  cancelReadyQuotationWorkOrder,
  completeWorkOrder,
  createQuotationWorkOrder,
  updateWorkOrderDetails,
} from './work-orders';

/** As "order: lot:bar", for every hold that counts. */
const holdsOf = ({ reservations }: InventoryState) =>
  reservations
    .filter(({ status }) => status === 'active' || status === 'shortage')
    .map(({ quotationId, allocations }) => {
      // Bars are told apart by their index in the lot, while holds of kind "units" only have a
      // quantity. A shortage without allocations leaves just the quotation's id, as in "D".
      const held = allocations.map(
        (each) => `${each.lotId}:${each.kind === 'units' ? each.quantity : each.lotUnitIndex}`,
      );
      return [quotationId, ...held].join(' ');
    });

test('bars that other orders count on are given to nobody else once production has taken its own', () => {
  const A = railQuotation('A', 600, 600);
  const [B, C, D] = ['B', 'C', 'D'].map((id) => railQuotation(id, 600)) as [Quotation, Quotation, Quotation];
  const stock = stockOf({ id: 'lot', materialId: RAIL, quantity: 4 });
  const approved = [A, B, C].reduce((state: InventoryState, each) => createQuotationWorkOrder(state, each), stock);
  const produced = startQuotationProduction(approved, A);
  // A held bars 0 and 1, B bar 2 and C bar 3. Once A's two are cut, the remaining bars are counted
  // from 0 again, so both holds must move down by two.
  expect(holdsOf(produced)).toEqual(['B lot:0', 'C lot:1']);

  const next = createQuotationWorkOrder(produced, D);
  // Two bars are left and both are promised, so D gets an order but no bar. Had the holds kept
  // indexes 2 and 3, bars 0 and 1 would look free here.
  expect(holdsOf(next)).toEqual(['B lot:0', 'C lot:1', 'D']);

  const all = [C, B, D].reduce((state: InventoryState, each) => startQuotationProduction(state, each), next);
  expect(all.lots).toEqual([]);
  // A's two bars, then one each for C and B. D finds the lot gone and books no consumption.
  expect(all.movements.filter(({ type }) => type === 'production_consume')).toHaveLength(4);
});

test('holds that an earlier version left above the last bar still count', () => {
  const [A, B, C] = ['A', 'B', 'C'].map((id) => railQuotation(id, 600)) as [Quotation, Quotation, Quotation];
  const stock = stockOf({ id: 'lot', materialId: RAIL, quantity: 3 });
  const approved = [A, B, C].reduce((state: InventoryState, each) => createQuotationWorkOrder(state, each), stock);
  // Builds the stored state by hand: two bars left, with indexes 0 and 1, while B still holds bar
  // 1 and C bar 2, which is past the end. A's reservation is dropped as if its bar had been cut.
  const stored = {
    ...approved,
    lots: approved.lots.map((lot) => ({ ...lot, quantity: 2 })),
    reservations: approved.reservations.filter(({ quotationId }) => quotationId !== 'A'),
  };
  // Bar 0 looks free by its index, but two holds stand against two bars, so D must go short.
  const next = createQuotationWorkOrder(stored, railQuotation('D', 600));
  expect(holdsOf(next)).toEqual(['B lot:1', 'C lot:2', 'D']);
  // Cutting B's bar leaves one bar and moves C from 2 to 1, again past the end. That hold still
  // claims the last bar, so E gets nothing either.
  expect(holdsOf(createQuotationWorkOrder(startQuotationProduction(next, B), railQuotation('E', 600)))).toEqual([
    'C lot:1',
    'D',
    'E',
  ]);
});

test('bars that come free go to the orders that lack them: at once the first approved, at the latest when they are cut', () => {
  const [A, B, C] = ['A', 'B', 'C'].map((id) => railQuotation(id, 600)) as [Quotation, Quotation, Quotation];
  const stock = stockOf({ id: 'lot', materialId: RAIL });
  const approved = [A, B, C].reduce((state: InventoryState, each) => createQuotationWorkOrder(state, each), stock);
  const freed = cancelReadyQuotationWorkOrder(approved, 'A');
  // Cancelling A only frees the bar; handing it on is a separate step. With one bar for two
  // shortages, B comes first because it was approved before C.
  expect(holdsOf(fillShortages(freed, () => true))).toEqual(['B lot:0', 'C']);
  // This branches from `freed`, where the bar hasn't been handed on. C takes it at the cut,
  // although B was approved earlier. The empty objects stand for the orders of A and B, whose
  // state doesn't matter here.
  expect(startQuotationProduction(freed, C)).toMatchObject({
    lots: [],
    workOrders: [{}, {}, { status: 'in_production' }],
  });
});

describe('production start', () => {
  const bar = { id: 'bar', materialId: RAIL, kind: 'full_bar', lengthCm: 100, location: 'Rack 2' } as const;

  test('takes the bars, keeps long leftovers where the bar lay and books every step on the order', () => {
    const quotation = railQuotation('1', 30, 20);
    // The quotation wasn't approved beforehand: starting production opens the order and reserves
    // by itself, which is why `createdAt` and `startedAt` are equal below.
    const state = startQuotationProduction(stockOf(bar), quotation, at(5));
    const reservation = `reservation:1:0:${at(5)}`;
    expect(state.lots).toMatchObject([
      { kind: 'remnant', lengthCm: 44.4, quantity: 1, location: 'Rack 2', note: 'Retazo de Ana Torres' },
    ]);
    // The consumption counts the cuts alone, 30 + 20 = 50 cm, and the remnant's movement must
    // point to the new lot, not to the bar it came from.
    expect(state.movements.slice(-2)).toMatchObject([
      { id: `movement:consume:${reservation}:0:${at(5)}`, type: 'production_consume', lotId: 'bar', lengthCm: 50 },
      { id: `movement:remnant:${reservation}:0:${at(5)}`, type: 'remnant_created', lotId: state.lots[0]?.id },
    ]);
    expect(state.workOrders).toMatchObject([
      {
        id: 'work-order:1',
        status: 'in_production',
        createdAt: at(5),
        startedAt: at(5),
        reservationIds: [reservation],
        movementIds: state.movements.slice(-2).map(({ id }) => id),
      },
    ]);
    expect(state.reservations).toMatchObject([{ status: 'consumed', workOrderId: 'work-order:1' }]);
    // Starting twice must not take material twice.
    expect(startQuotationProduction(state, quotation)).toBe(state);
  });

  // Of the 100 cm bar these cuts leave 35.3, 34.8 and 5.3 cm before any cutting loss. The first is
  // long enough to keep, the second is booked as waste, and the third is too little to book at
  // all.
  test.each([
    [64.7, ['production_consume', 'remnant_created']],
    [65.2, ['production_consume', 'waste']],
    [94.7, ['production_consume']],
  ])('a cut of %d cm books %j', (cut, expected) => {
    const approved = createQuotationWorkOrder(stockOf(bar), railQuotation('1', cut));
    const { movements } = startQuotationProduction(approved, railQuotation('1', cut));
    // Skips what was booked up to the approval, so that only the movements of production are
    // compared.
    expect(movements.slice(approved.movements.length).map(({ type }) => type)).toEqual(expected);
  });

  test('of a sheet the offcut is kept and the rest is waste by its area', () => {
    const sheet = {
      id: 'sheet',
      materialId: CLEAR_GLASS,
      kind: 'sheet',
      widthCm: 100,
      heightCm: 100,
      quantity: 4,
    } as const;
    const state = startQuotationProduction(stockOf(sheet), paneQuotation('1', { ancho: 85, alto: 30 }));
    // The pane takes a strip 30 cm high off one of the four sheets, which leaves 100 × 70 cm to
    // keep.
    expect(state.lots).toMatchObject([{ quantity: 3 }, { kind: 'glass_remnant', widthCm: 100, heightCm: 70 }]);
    // The strip has 100 × 30 = 3000 cm² and the pane 85 × 30 = 2550 cm², so 450 cm² are waste.
    expect(state.movements.at(-1)).toMatchObject({ type: 'waste', quantity: 450 });
  });
});

test('an order keeps what was written on it, also when its quotation was taken back and approved again', () => {
  const quotation = railQuotation('1', 100);
  const ready = createQuotationWorkOrder(stockOf({ id: 'lot', materialId: RAIL }), quotation, at(2));
  expect(createQuotationWorkOrder(ready, quotation)).toBe(ready);

  // Texts are trimmed before they are stored, so a note of blanks ends up empty.
  const edited = updateWorkOrderDetails(ready, 'work-order:1', {
    priority: 'urgent',
    responsible: ' Luis ',
    note: ' ',
  });
  expect(startQuotationProduction(edited, quotation).workOrders).toMatchObject([
    { priority: 'urgent', responsible: 'Luis', note: '', status: 'in_production' },
  ]);

  const cancelled = cancelReadyQuotationWorkOrder(edited, '1', at(3));
  expect(cancelled).toMatchObject({ workOrders: [{ status: 'cancelled' }], reservations: [{ status: 'released' }] });
  const again = createQuotationWorkOrder(cancelled, quotation, at(4));
  // The new order replaces the cancelled one under the same id, hence a single entry. Its creation
  // time is new, but priority and responsible are copied from the old order.
  expect(again.workOrders).toMatchObject([
    { id: 'work-order:1', status: 'ready', createdAt: at(4), responsible: 'Luis', priority: 'urgent' },
  ]);
  expect(holdsOf(again)).toEqual(['1 lot:0']);
});

test('an order that has begun goes on and waits for its glass when its quotation is taken back', () => {
  const tempered = { templado: true, templadoSupplyMode: 'purchased_to_size' } as const;
  const panes = paneQuotation('1', { ancho: 90, alto: 80 });
  const quotation = { ...panes, piezas: panes.piezas.map((piece) => ({ ...piece, ...tempered })) };
  // An order that is only ready can't be completed: production has to start first.
  expect(() => completeWorkOrder(createQuotationWorkOrder(stockOf(), quotation), 'work-order:1')).toThrow(
    'Sólo se puede terminar una orden en producción.',
  );
  const produced = startQuotationProduction(stockOf({ id: 'lot', materialId: RAIL }), quotation, at(2));
  // Taking back the approval changes nothing once production runs, so the glass stays on order.
  expect(cancelReadyQuotationWorkOrder(produced, '1')).toBe(produced);
  // Deletion releases the holds first, whatever the order's status. The order itself goes on
  // because only a ready one is cancelled.
  const deleted = cancelDeletedQuotation(produced, '1');
  expect(deleted).toMatchObject({ workOrders: [{ status: 'in_production' }], reservations: [{ status: 'released' }] });
  // The callback decides whether a quotation's holds come back: with false nothing changes, with
  // true the glass is to be purchased again.
  expect(waitAgainAfterDeletion(deleted, () => false)).toBe(deleted);
  // Brought back from its file.
  expect(buildPurchaseCandidates(waitAgainAfterDeletion(deleted, () => true))).toEqual(
    buildPurchaseCandidates(produced),
  );
  // Without this the comparison above would also pass with two empty lists.
  expect(buildPurchaseCandidates(produced)).toHaveLength(1);
  const completed = completeWorkOrder(produced, 'work-order:1', at(6));
  expect(cancelReadyQuotationWorkOrder(completed, '1')).toBe(completed);
  // Finished orders wait for their glass again too, not just those in production.
  expect(waitAgainAfterDeletion(cancelDeletedQuotation(completed, '1'), () => true)).toMatchObject({
    reservations: [{ status: 'purchase_required' }],
  });
  expect(completed).toMatchObject({
    workOrders: [{ status: 'completed', completedAt: at(6) }],
    installations: [{ id: 'installation:work-order:1', status: 'pending', clientName: 'Ana Torres', createdAt: at(6) }],
  });
  // The order is looked up before its status is checked, so an unknown id gets its own message.
  expect(() => completeWorkOrder(produced, 'work-order:2')).toThrow('La orden de trabajo no existe.');
});
