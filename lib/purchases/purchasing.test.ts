/*
 * Follows purchases from the need to the use of what arrives, on states built from a small stock.
 * A test approves quotations, orders what is lacking, receives it and looks at the candidates,
 * lots, reservations and movements that result. Each step returns a state that the next one takes,
 * so one state can serve as the start of several branches. The hours given to the steps keep their
 * order, and the id of the supplier is made from its hour.
 */
import { describe, expect, test } from 'vitest';
import { STATUS_EFFECTS } from '@/lib/app-state/status-effects';
import {
  at,
  CLEAR_GLASS,
  OWN_RAIL,
  ownRailQuotation,
  paneQuotation,
  RAIL,
  railQuotation,
  RIVETS,
  rivetQuotation,
  stockOf,
} from '@/lib/inventory/inventory-fixture';
import { setInstallationStatus } from '@/lib/inventory/installations';
import { setInventoryMaterialLink } from '@/lib/inventory/material-links';
import { applyProductionAdjustment } from '@/lib/inventory/work-orders/production-adjustment';
import { startQuotationProduction } from '@/lib/inventory/work-orders/start-production';
import {
  cancelReadyQuotationWorkOrder,
  completeWorkOrder,
  createQuotationWorkOrder,
  workOrderId,
} from '@/lib/inventory/work-orders/work-orders';
import type { InventoryLot, InventoryState } from '@/lib/inventory/types';
import type { Quotation } from '@/lib/quote/quotation';
import { buildPurchaseCandidates, candidatesOfOpenJobs } from './candidates';
import { needOrigins } from './need-origin';
import { cancelPurchaseOrder, createPurchaseOrder, markPurchaseOrdered } from './purchasing';
import { receivePurchaseLine } from './receiving';
import { saveInventorySupplier, saveSupplierMaterialOffer, type OfferRequest } from './suppliers';
import { takeWaitingPanes } from './take-waiting-panes';

/**
 * The spaces and the small letters are there on purpose: the order is expected to say "Tramo" and
 * "MXN".
 */
const bar = {
  materialId: RAIL,
  presentation: ' Tramo ',
  unitPrice: 500,
  currency: 'mxn',
  leadTimeDays: null,
  lengthCm: 610,
};
/**
 * The length is taken out again, as it would otherwise come along from the bar.
 */
const sheet = { ...bar, materialId: CLEAR_GLASS, lengthCm: undefined, widthCm: 180, heightCm: 260 };

/**
 * The supplier is saved at hour 1, which gives the id that orders use, and the offers at 2, 3 and
 * so on. A test that saves an older offer again relies on these hours for its id. Approvals start
 * at 5.
 */
function supplied(state: InventoryState, ...offers: OfferRequest[]): InventoryState {
  const withSupplier = saveInventorySupplier(state, { name: ' Aluminios ' }, at(1));
  return offers.reduce(
    (changed, offer, index) => saveSupplierMaterialOffer(changed, `supplier:${at(1)}`, offer, at(index + 2)),
    withSupplier,
  );
}

/**
 * Puts everything that is lacking into one order, so one need that can't be ordered makes the
 * whole call throw. A second order within a test is given a later hour.
 */
const orderAll = (state: InventoryState, hour = 10) =>
  createPurchaseOrder(
    state,
    `supplier:${at(1)}`,
    buildPurchaseCandidates(state).map(({ id }) => id),
    '',
    at(hour),
  );

/**
 * Receives from the order made last; `line` is the place of the line in it. The location is blank
 * so that the default one has to step in. `cancelled` names the quotations that are called off at
 * that moment.
 */
const receive = (state: InventoryState, quantity: number, hour: number, line = 0, cancelled: string[] = []) => {
  const purchase = state.purchases.at(-1);
  const ordered = { purchaseId: purchase?.id ?? '', lineId: purchase?.lines[line]?.id ?? '' };
  const request = { ...ordered, quantity, location: ' ', cancelledQuotations: new Set(cancelled) };
  return receivePurchaseLine(state, request, at(hour));
};

describe('what is missing', () => {
  test('bars are planned for the cuts without stock, until they are ordered', () => {
    const cuts = [300, 300, 300, 300, 300];
    // The bar in stock holds two of the five cuts. The other three need two bars, one with two
    // cuts and one with a single cut.
    const state = createQuotationWorkOrder(
      supplied(stockOf({ id: 'lot', materialId: RAIL }), bar),
      railQuotation('1', ...cuts),
      at(5),
    );
    expect(buildPurchaseCandidates(state)).toMatchObject([
      { quantity: 2, plannedCutsCm: [[300, 300], [300]], directToWorkOrder: false },
    ]);
    const ordered = orderAll(state);
    expect(ordered.purchases).toMatchObject([
      {
        currency: 'MXN',
        status: 'requested',
        lines: [{ quantity: 2, lengthCm: 610, unitPrice: 500, presentation: 'Tramo' }],
      },
    ]);
    expect(buildPurchaseCandidates(ordered)).toEqual([]);
    const purchaseId = ordered.purchases[0]?.id ?? '';
    // Cancelling the order brings the need back, as nothing is on its way any more.
    expect(buildPurchaseCandidates(cancelPurchaseOrder(ordered, purchaseId))).toHaveLength(1);
    // The inner call turns the request into an order, so the outer one has no request left to
    // mark.
    expect(() => markPurchaseOrdered(markPurchaseOrdered(ordered, purchaseId), purchaseId)).toThrow(
      'Sólo una solicitud',
    );
  });

  test.each([
    [305, 4],
    [610, 2],
    [1220, 1],
  ])('of bars of %d enough are ordered for all cuts', (lengthCm, quantity) => {
    // Eight cuts of 140 go two to a bar of 305, four to one of 610 and eight to one of 1220. The
    // line is therefore counted by the length that the supplier offers, not by the one the need
    // was planned with.
    const cuts = Array.from({ length: 8 }, () => 140);
    const state = createQuotationWorkOrder(
      supplied(stockOf(), { ...bar, lengthCm }),
      railQuotation('1', ...cuts),
      at(5),
    );
    expect(orderAll(state).purchases).toMatchObject([{ lines: [{ lengthCm, quantity }] }]);
  });

  test('of four equal panes with one in stock, the other three are bought', () => {
    const glass = { id: 'g', materialId: CLEAR_GLASS, kind: 'sheet', widthCm: 100, heightCm: 100 } as const;
    // The sheet of 100 × 100 has room for one pane of 90 × 90. The need counts the three panes
    // left, but the order counts sheets, and one of 180 × 260 is enough for them.
    const quotation = paneQuotation('1', { ancho: 90, alto: 90, cantidad: 4 });
    const state = createQuotationWorkOrder(supplied(stockOf(glass), sheet), quotation, at(5));
    expect(buildPurchaseCandidates(state)).toMatchObject([{ quantity: 3 }]);
    expect(orderAll(state).purchases[0]?.lines).toMatchObject([{ quantity: 1, widthCm: 180, heightCm: 260 }]);
  });

  test('a finished order buys nothing more', () => {
    // Production starts although the bar is lacking, and the need lasts until the order is
    // completed.
    const started = startQuotationProduction(supplied(stockOf(), bar), railQuotation('1', 300), at(5));
    expect(buildPurchaseCandidates(started)).toHaveLength(1);
    expect(buildPurchaseCandidates(completeWorkOrder(started, workOrderId('1'), at(6)))).toEqual([]);
  });

  test('nothing is bought for a job that was delivered, nor once its quotation is deleted', () => {
    const quotation = railQuotation('1', 300);
    const made = startQuotationProduction(supplied(stockOf(), bar), quotation, at(5));
    // The stock stays the same in all three checks; what differs is the history. A quotation that
    // isn't in it counts as over.
    const countFor = (...history: Quotation[]) => candidatesOfOpenJobs(made, history).length;
    expect(countFor({ ...quotation, status: 'en_proceso' })).toBe(1);
    expect(countFor({ ...quotation, status: 'entregado' })).toBe(0);
    expect(countFor()).toBe(0);
  });

  // The rail comes before the rivets, so its message is the one thrown in the first three cases. A
  // bar of 6.1 is shorter than the cut of 300. One of 305 is refused as well: with kerf and head
  // trim a cut of 300 takes 305.3. In the last case both materials can be ordered, but not in one
  // currency.
  test.each([
    ['Vincula Riel · natural con el proveedor antes de comprar.', []],
    ['Configura la longitud de la presentación de Riel · natural.', [{ ...bar, lengthCm: 6.1 }]],
    ['Configura la longitud de la presentación de Riel · natural.', [{ ...bar, lengthCm: 305 }]],
    ['Una compra no puede mezclar monedas diferentes.', [bar, { ...bar, materialId: RIVETS, currency: 'USD' }]],
  ])('%s', (message, offers) => {
    const state = [railQuotation('1', 300), rivetQuotation('2', 3)].reduce(
      (ordered: InventoryState, quotation) => createQuotationWorkOrder(ordered, quotation, at(5)),
      supplied(stockOf(), ...offers),
    );
    expect(() => orderAll(state)).toThrow(message);
  });

  test('of two offers of one material the one that was saved last counts, also when that is the older one', () => {
    const inDollars = { ...bar, unitPrice: 450, currency: 'USD' };
    // This is the id of the offer saved first, at hour 2. Saving it again at hour 4 changes that
    // offer instead of adding a third, and makes it the latest.
    const older = { ...bar, id: `offer:${at(2)}:${RAIL}`, unitPrice: 490 };
    const priceOf = (...offers: OfferRequest[]) => {
      const state = createQuotationWorkOrder(supplied(stockOf(), ...offers), railQuotation('1', 300), at(5));
      return orderAll(state).purchases.map(({ currency, lines }) => `${currency} ${lines[0]?.unitPrice}`);
    };
    // The dollar offer was saved at hour 2 and the one of 480 at hour 3, so the latter counts.
    expect(priceOf(inDollars, { ...bar, unitPrice: 480 })).toEqual(['MXN 480']);
    expect(priceOf(inDollars, { ...bar, unitPrice: 480 }, older)).toEqual(['MXN 490']);
  });
});

describe('what arrives', () => {
  // Neither cut leaves room for the other in a bar of 610, so two bars are lacking. Several tests
  // start from this state.
  const short = createQuotationWorkOrder(supplied(stockOf(), bar), railQuotation('1', 580, 560), at(5));

  test('fills its reservation, delivery by delivery', () => {
    // Three cuts, each too long to share a bar, so three bars are ordered.
    const missing = createQuotationWorkOrder(supplied(stockOf(), bar), railQuotation('1', 580, 570, 560), at(5));
    // Parts of a bar don't count: 1.9 is received as 1, which leaves two to come.
    const first = receive(orderAll(missing), 1.9, 11);
    expect(first).toMatchObject({
      purchases: [{ status: 'partially_received', lines: [{ receivedQuantity: 1 }] }],
      reservations: [{ status: 'shortage', reservedQuantity: 1, shortageQuantity: 2 }],
      lots: [{ kind: 'full_bar', quantity: 1, lengthCm: 610, location: 'Almacén' }],
    });
    // One more than the two that are still to come is refused, not cut down to two.
    expect(() => receive(first, 3, 12)).toThrow('La cantidad recibida no es válida.');
    const second = receive(first, 2, 12);
    expect(second).toMatchObject({
      purchases: [{ status: 'received', receivedAt: at(12) }],
      reservations: [{ status: 'active', shortageQuantity: 0 }],
    });
    // A purchase that has come in full takes no further receipt.
    expect(() => receive(second, 1, 13)).toThrow('La compra no admite recepciones.');
  });

  test('comes line by line of what was chosen, a sheet with both of its sides', () => {
    const state = [
      paneQuotation('1', { ancho: 90, alto: 80 }),
      railQuotation('2', 580),
      railQuotation('3', 580),
    ].reduce(
      (ordered: InventoryState, quotation) => createQuotationWorkOrder(ordered, quotation, at(5)),
      supplied(stockOf(), bar, sheet),
    );
    // The third need is left out, so its reservation has to stay short to the end.
    const chosen = buildPurchaseCandidates(state).slice(0, 2);
    const ids = chosen.map(({ id }) => id);
    const ordered = createPurchaseOrder(state, `supplier:${at(1)}`, ids, '', at(10));
    expect(ordered.purchases[0]?.lines.map(({ quotationId }) => quotationId)).toEqual(['1', '2']);
    // The line of the sheet is complete with this, but the order isn't, as the rail has yet to
    // come.
    const first = receive(ordered, 1, 11);
    expect(first).toMatchObject({
      purchases: [{ status: 'partially_received' }],
      lots: [{ kind: 'sheet', widthCm: 180, heightCm: 260 }],
    });
    expect(receive(first, 1, 12, 1)).toMatchObject({
      purchases: [{ status: 'received' }],
      reservations: [{ status: 'active' }, { status: 'active' }, { status: 'shortage' }],
    });
  });

  test('is used at once by an order in production, and leaves other holds on their bars', () => {
    // Production starts with no bar at all, so both bars are used when they arrive.
    const started = startQuotationProduction(short, railQuotation('1', 580, 560), at(6));
    const state = receive(orderAll(started), 2, 11);
    // Of 610 the cut of 580 takes 585.3 and leaves 24.7, which is waste. The cut of 560 takes
    // 565.3 and leaves 44.7, which is long enough to keep.
    expect(state.lots).toMatchObject([{ kind: 'remnant', lengthCm: 44.7 }]);
    expect(state.reservations).toMatchObject([{ status: 'consumed', shortageQuantity: 0 }]);
    // Reserving and receiving write movements too; what is left after the filter is the use.
    const booked = state.movements.filter(({ type }) => type !== 'reserve' && type !== 'purchase_receive');
    expect(booked.map(({ type, lengthCm }) => [type, lengthCm])).toEqual([
      ['production_consume', 585.3],
      ['waste', 24.7],
      ['production_consume', 565.3],
      ['remnant_created', 44.7],
    ]);
    // The waste names no lot, yet it too must be found by material, quotation and order.
    for (const movement of booked) {
      expect(movement).toMatchObject({ materialId: RAIL, quotationId: '1', workOrderId: workOrderId('1') });
    }
    expect(state.workOrders[0]?.movementIds).toEqual(expect.arrayContaining(booked.map(({ id }) => id)));
  });

  test('stays whole while a remnant does, which who cuts is told', () => {
    const started = startQuotationProduction(supplied(stockOf(), bar), railQuotation('1', 150), at(6));
    // The remnant turns up after the order was placed. It is long enough for the cut of 150, so it
    // is taken when the bar arrives, and the new bar stays in the stock.
    const { lots } = stockOf({ id: 'rest', materialId: RAIL, kind: 'remnant', lengthCm: 155 });
    const state = receive({ ...orderAll(started), lots }, 1, 11);
    expect(state.lots).toMatchObject([{ kind: 'full_bar', quantity: 1 }]);
    expect(state.movements.find(({ type }) => type === 'production_consume')?.note).toBe(
      'Consumo automático de material recibido · Riel · natural · de retazo 155 cm · Almacén',
    );
  });

  test('gives a cut of an own line its whole bar, as the stock does', () => {
    const stock = supplied(stockOf({ id: 'lot', materialId: RAIL }), bar);
    const linked = setInventoryMaterialLink(stock, OWN_RAIL, RAIL, at(4), 'link');
    // The bar in stock serves the first cut of 608 when production starts, and the bar that is
    // bought serves the second.
    const started = startQuotationProduction(linked, ownRailQuotation('1', 608, 608), at(6));
    const state = receive(orderAll(started), 1, 11);
    expect(state).toMatchObject({ lots: [], reservations: [{ status: 'consumed', shortageQuantity: 0 }] });
    const used = state.movements.filter(({ type }) => type === 'production_consume');
    // The two ways of booking differ here. The start of production books the cut itself, while the
    // receipt adds kerf and trim, 613.3, and stops at the 610 that the bar has.
    expect(used.map(({ lengthCm }) => lengthCm)).toEqual([608, 610]);
  });

  test('stays free when its quotation was called off during production, and when its order is finished', () => {
    const ordered = orderAll(startQuotationProduction(short, railQuotation('1', 580), at(6)));
    const finished = completeWorkOrder(ordered, workOrderId('1'), at(11));
    // Once the quotation is called off at the receipt, once the order is finished before it. In
    // both cases the two bars stay together as one free lot.
    for (const state of [receive(ordered, 2, 11, 0, ['1']), receive(finished, 2, 12)]) {
      expect(state.lots).toMatchObject([{ kind: 'full_bar', quantity: 2 }]);
    }
  });

  test('stays free when its quotation was cancelled, and serves it when it was approved again', () => {
    const cancelled = cancelReadyQuotationWorkOrder(orderAll(short), '1', at(11));
    // The bars still come in, but a released reservation doesn't take them.
    expect(receive(cancelled, 2, 13).reservations).toMatchObject([{ status: 'released' }]);
    // The new approval adds a second reservation beside the released one, and the bars ordered for
    // the first fill it.
    const again = createQuotationWorkOrder(cancelled, railQuotation('1', 580, 560), at(12));
    expect(receive(again, 2, 13).reservations).toMatchObject([{ status: 'released' }, { status: 'active' }]);
    expect(buildPurchaseCandidates(again)).toEqual([]);
    // Two of the three cuts are covered by the bars on their way, so one bar for the cut of 560 is
    // left to buy.
    const larger = createQuotationWorkOrder(cancelled, railQuotation('1', 580, 570, 560), at(12));
    expect(buildPurchaseCandidates(larger)).toMatchObject([{ quantity: 1, plannedCutsCm: [[560]] }]);
    // One bar has come before the cancellation and one is still to come. Both count for the three
    // cuts, so one is lacking.
    const halfCome = cancelReadyQuotationWorkOrder(receive(orderAll(short), 1, 11), '1', at(11));
    const more = createQuotationWorkOrder(halfCome, railQuotation('1', 580, 570, 560), at(12));
    expect(buildPurchaseCandidates(more)).toMatchObject([{ quantity: 1 }]);
    const ofHalfBars = (state: InventoryState, count: number, hour: number) =>
      createQuotationWorkOrder(state, railQuotation('1', ...Array.from({ length: count }, () => 140)), at(hour));
    // Four bars of 305 are ordered for eight cuts, two in each.
    const halfBars = orderAll(ofHalfBars(supplied(stockOf(), { ...bar, lengthCm: 305 }), 8, 5));
    // Of the sixteen cuts eight fit the short bars on their way. The other eight are planned four
    // to a bar, which makes two. Taking the coming bars for longer ones would give too few.
    const twice = ofHalfBars(cancelReadyQuotationWorkOrder(halfBars, '1', at(11)), 16, 12);
    expect(buildPurchaseCandidates(twice)).toMatchObject([{ quantity: 2 }]);
    const linked = setInventoryMaterialLink(cancelled, OWN_RAIL, RAIL, at(12), 'link');
    // The need now comes from an own line that is linked to the same rail, so the bars on their
    // way still serve it.
    const renamed = createQuotationWorkOrder(linked, ownRailQuotation('1', 580, 560), at(12));
    expect(buildPurchaseCandidates(renamed)).toEqual([]);
    // Beside a need of the same rail that has its bar.
    const [own, other] = [ownRailQuotation('1', 580, 560), railQuotation('1', 600)];
    // The piece with the cut of 600 takes the bar in stock, and the cuts of 580 and 560 are left
    // to the two bars on their way. The other id keeps the two pieces apart.
    const mixed = {
      ...own,
      piezas: [...other.piezas, ...own.piezas.map((piece) => ({ ...piece, id: '2' }))],
      cortesPorPieza: [...other.cortesPorPieza, ...own.cortesPorPieza],
    };
    const stocked = { ...linked, lots: stockOf({ id: 'bar', materialId: RAIL }).lots };
    expect(buildPurchaseCandidates(createQuotationWorkOrder(stocked, mixed, at(12)))).toEqual([]);
  });

  test('sheets and pieces that are on their way are not bought again either, only what was added since', () => {
    const rivets = { ...bar, materialId: RIVETS, lengthCm: undefined };
    const pane = { ancho: 90, alto: 80, cantidad: 2 };
    // The small pane fits beside the others in the sheet that comes. The large one, 200 × 240,
    // fits a sheet of 180 × 260 in neither direction.
    const [small, large] = [
      { ancho: 70, alto: 60 },
      { ancho: 200, alto: 240 },
    ];
    const stock = supplied(stockOf(), sheet, rivets);
    const approve = (state: InventoryState, panes: (typeof small)[], pieces: number, hour: number) =>
      [paneQuotation('1', ...panes), rivetQuotation('2', pieces)].reduce(
        (ordered, quotation) => createQuotationWorkOrder(ordered, quotation, at(hour)),
        state,
      );
    // Both quotations are ordered and then cancelled, so a sheet and five rivets are on their way
    // for reservations that were released.
    const cancelled = ['1', '2'].reduce(
      (state, id) => cancelReadyQuotationWorkOrder(state, id, at(11)),
      orderAll(approve(stock, [pane], 5, 5)),
    );
    expect(buildPurchaseCandidates(approve(cancelled, [pane], 5, 12))).toEqual([]);
    // The sheet that comes has room for the small one too, and for panes that were corrected.
    const corrected = { ...pane, alto: 82 };
    // What is left to buy is the large pane, and three rivets as eight less the five that come.
    expect(buildPurchaseCandidates(approve(cancelled, [corrected, small, large], 8, 12))).toMatchObject([
      { quantity: 1, rectangles: [{ widthCm: 200, heightCm: 240 }] },
      { quantity: 3 },
    ]);
  });
});

describe('glass that is bought to size', () => {
  // Turns the needs into glass that is bought finished, without a material of the stock. The
  // shortage is 0, as such glass is wanted for its status and not for a shortage. Released
  // reservations stay released, or a cancelled approval would ask for glass again.
  const toSize = (state: InventoryState): InventoryState => ({
    ...state,
    reservations: state.reservations.map((reservation) => ({
      ...reservation,
      materialId: null,
      status: reservation.status === 'released' ? 'released' : 'purchase_required',
      shortageQuantity: 0,
      requirement: { ...reservation.requirement, materialId: null, status: 'purchase_to_size' },
    })),
  });
  const quotation = paneQuotation('1', { ancho: 90, alto: 80, cantidad: 3 });
  const needed = toSize(createQuotationWorkOrder(supplied(stockOf()), quotation, at(5)));

  test('each pane is kept for its order; those that never came can be ordered again', () => {
    const ordered = orderAll(needed);
    // The supplier has no offer at all here: glass to size is ordered without one, and so without
    // a price.
    expect(ordered.purchases[0]?.lines).toMatchObject([{ quantity: 3, presentation: 'A medida', unitPrice: null }]);
    const first = receive(ordered, 1, 11);
    expect(first.lots).toMatchObject([{ widthCm: 90, heightCm: 80, assignedWorkOrderId: workOrderId('1') }]);
    expect(first.reservations).toMatchObject([{ status: 'active', reservedQuantity: 1 }]);
    // One pane has come and two are on their way, so nothing is lacking until the rest is
    // cancelled.
    expect(buildPurchaseCandidates(first)).toEqual([]);
    const rest = cancelPurchaseOrder(first, first.purchases[0]?.id ?? '', at(12));
    expect(buildPurchaseCandidates(rest)).toMatchObject([{ quantity: 2, directToWorkOrder: true }]);
    const complete = receive(orderAll(rest, 13), 2, 14);
    expect(buildPurchaseCandidates(complete)).toEqual([]);
    expect(complete.reservations).toMatchObject([{ reservedQuantity: 3 }]);

    // With two sizes in one line the receipts go through the panes in their order, so the first
    // delivery is the pane of 90 and the second that of 70.
    const unequal = paneQuotation('1', { ancho: 90, alto: 80 }, { ancho: 70, alto: 60 });
    const both = orderAll(toSize(createQuotationWorkOrder(supplied(stockOf()), unequal, at(5))));
    expect(receive(receive(both, 1, 11), 1, 12).lots).toMatchObject([{ widthCm: 90 }, { widthCm: 70 }]);
  });

  test('a pane that another order took is bought again', () => {
    // A second job in production, without cuts of its own, that can take panes kept for the first.
    const other = startQuotationProduction(needed, railQuotation('2'), at(6));
    const complete = receive(orderAll(other), 3, 11);
    const take = (state: InventoryState, { id, materialId }: InventoryLot) =>
      applyProductionAdjustment(state, {
        kind: 'consume_extra',
        workOrderId: workOrderId('2'),
        materialId,
        lotId: id,
        quantity: 1,
        note: 'Se rompió uno',
        movementId: `taken:${id}`,
      });
    // One pane of three is taken. It must be bought again whether the first job still waits or is
    // already in production, so both states are checked.
    const taken = complete.lots.slice(0, 1).reduce(take, complete);
    for (const waiting of [taken, startQuotationProduction(taken, quotation, at(12))]) {
      expect(buildPurchaseCandidates(waiting)).toMatchObject([{ quantity: 1, directToWorkOrder: true }]);
      const replaced = receive(orderAll(waiting, 13), 1, 14);
      expect(buildPurchaseCandidates(replaced)).toEqual([]);
      expect(replaced.reservations).toMatchObject([{ shortageQuantity: 0, reservedQuantity: 3 }]);
    }
    // All three panes are gone before production starts. Their replacements arrive while the job
    // is called off, and once it goes on they are used and leave no need.
    const without = startQuotationProduction(complete.lots.reduce(take, complete), quotation, at(12));
    const calledOff = receive(orderAll(without, 13), 3, 14, 0, ['1']);
    expect(buildPurchaseCandidates(takeWaitingPanes(calledOff, '1', at(15)))).toEqual([]);
  });

  test('an order in production uses it at once', () => {
    const started = startQuotationProduction(needed, quotation, at(6));
    const state = receive(orderAll(started), 3, 11);
    expect(state).toMatchObject({
      lots: [],
      reservations: [{ status: 'consumed' }],
      purchases: [{ status: 'received' }],
    });
    // One movement for each pane, though they came in one delivery.
    expect(state.movements.filter(({ type }) => type === 'production_consume')).toHaveLength(3);
    expect(buildPurchaseCandidates(state)).toEqual([]);
  });

  test('it is also ordered once the frames are done, until it is fitted, and used at once when it comes', () => {
    const started = startQuotationProduction(needed, quotation, at(6));
    const finish = (state: InventoryState) => completeWorkOrder(state, workOrderId('1'), at(11));
    const finished = finish(started);
    // An installation that was cancelled has ended as well, so neither status leaves anything to
    // buy.
    for (const status of ['installed', 'cancelled'] as const) {
      const fitted = setInstallationStatus(finished, finished.installations[0]?.id ?? '', status, at(12));
      expect(buildPurchaseCandidates(fitted)).toEqual([]);
    }
    // The order for the glass is placed before the frames are finished in one state and after it
    // in the other. In both the panes are used as they come, in two deliveries.
    for (const ordered of [finish(orderAll(started)), orderAll(finished)]) {
      const complete = receive(receive(ordered, 1, 12), 2, 13);
      expect(complete).toMatchObject({ lots: [], reservations: [{ status: 'consumed', reservedQuantity: 3 }] });
      expect(buildPurchaseCandidates(complete)).toEqual([]);
      // If the job is called off when the glass comes, the panes wait, and are used when it goes
      // on although the order is finished.
      expect(takeWaitingPanes(receive(ordered, 3, 12, 0, ['1']), '1', at(13)).lots).toEqual([]);
    }
  });

  test('an order in production that was called off takes what came meanwhile once it goes on', () => {
    const ordered = orderAll(startQuotationProduction(needed, quotation, at(6)));
    // Two of the three panes come while the job is called off, so they stay in the stock instead
    // of being used.
    const calledOff = receive(ordered, 2, 11, 0, ['1']);
    expect(calledOff.lots).toHaveLength(2);
    const resumed = takeWaitingPanes(calledOff, '1', at(12));
    expect(resumed).toMatchObject({ lots: [], reservations: [{ status: 'consumed', reservedQuantity: 2 }] });
    // With no pane waiting the very same state comes back, so a repeated call changes nothing.
    expect(takeWaitingPanes(resumed, '1', at(13))).toBe(resumed);
    // Approving the quotation takes the waiting panes by itself.
    expect(STATUS_EFFECTS.aprobado?.(calledOff, quotation).lots).toEqual([]);
    // The third pane comes after the job goes on and is added to the two used before.
    const complete = receive(resumed, 1, 14);
    expect(complete).toMatchObject({ lots: [], reservations: [{ reservedQuantity: 3, shortageQuantity: 0 }] });
    expect(buildPurchaseCandidates(complete)).toEqual([]);
  });

  test('panes that come for a quotation that was approved again are not bought again', () => {
    // The purchase still names the reservation that was released, and yet its panes have to count
    // for the new one.
    const cancelled = cancelReadyQuotationWorkOrder(orderAll(needed), '1', at(11));
    const again = toSize(createQuotationWorkOrder(cancelled, quotation, at(12)));
    for (const waiting of [again, startQuotationProduction(again, quotation, at(13))]) {
      const two = receive(waiting, 2, 14);
      for (const state of [waiting, two, receive(waiting, 3, 14)]) expect(buildPurchaseCandidates(state)).toEqual([]);
      // Two panes have come and the third is cancelled, so that one alone is lacking.
      const rest = cancelPurchaseOrder(two, two.purchases[0]?.id ?? '', at(15));
      expect(buildPurchaseCandidates(rest)).toMatchObject([{ quantity: 1 }]);
    }
  });

  test('the rest of an order serves a quotation that was approved again, but not with another glass', () => {
    const first = receive(orderAll(needed), 1, 10);
    // After one pane the rest is cancelled and ordered anew, so this purchase holds two.
    const rest = orderAll(cancelPurchaseOrder(first, first.purchases[0]?.id ?? '', at(11)), 12);
    const again = toSize(createQuotationWorkOrder(cancelReadyQuotationWorkOrder(rest, '1', at(13)), quotation, at(14)));
    expect(receive(again, 2, 15).reservations.at(-1)).toMatchObject({ status: 'active', reservedQuantity: 2 });
    // The note of the requirement tells the kind of glass. With another one the panes that come
    // don't serve, and all three are lacking.
    const reservations = again.reservations.map((reservation) =>
      reservation.status === 'released'
        ? reservation
        : { ...reservation, requirement: { ...reservation.requirement, note: 'filtrasol · 6 mm.' } },
    );
    expect(buildPurchaseCandidates(receive({ ...again, reservations }, 2, 15))).toMatchObject([{ quantity: 3 }]);
  });

  test('a corrected quotation gets the panes that it still needs of those on their way, and buys only the others', () => {
    const taken = cancelReadyQuotationWorkOrder(orderAll(needed), '1', at(11));
    const correct = (...panes: Parameters<typeof paneQuotation>[1][]) =>
      toSize(createQuotationWorkOrder(taken, paneQuotation('1', ...panes), at(12)));
    // Three panes of 90 × 80 are on their way. Two of 80 × 90 need nothing more, as a pane can be
    // turned.
    expect(buildPurchaseCandidates(correct({ ancho: 80, alto: 90, cantidad: 2 }))).toEqual([]);
    const corrected = correct({ ancho: 90, alto: 80, cantidad: 2 }, { ancho: 90, alto: 82 });
    const arrived = receive(corrected, 3, 13);
    // One delivery of three and three deliveries of one have to end alike: two panes are kept for
    // the job, and the third, which it no longer needs, stays free.
    const oneByOne = [13, 14, 15].reduce((state, hour) => receive(state, 1, hour), corrected);
    for (const { lots } of [arrived, oneByOne]) {
      const keptFor = lots.map(({ assignedWorkOrderId }) => assignedWorkOrderId);
      expect(keptFor).toEqual([workOrderId('1'), workOrderId('1'), undefined]);
    }
    for (const state of [corrected, arrived]) {
      // The pane of 82 is lacking before the delivery and after it, as 80 is another size and
      // finished glass can't be altered.
      expect(buildPurchaseCandidates(state)).toMatchObject([{ quantity: 1, rectangles: [{ heightCm: 82 }] }]);
    }
    const two = { ancho: 90, alto: 80, cantidad: 2 };
    // The two pieces need four panes of one size together. Three were ordered, one of them has
    // come, so one is left to buy.
    expect(buildPurchaseCandidates(receive(correct(two, two), 1, 13))).toMatchObject([{ quantity: 1 }]);
  });

  test('its order names what the glazier has to know', () => {
    const tempered = { templado: true, templadoSupplyMode: 'purchased_to_size', espesorVidrio: 9 } as const;
    const piezas = quotation.piezas.map((piece) => {
      // A panel above the frame with a size of its own. It is the one that the text marks as
      // measured outside.
      const panel = { label: 'Vidrio fijo superior', ancho: 150, alto: 40, material: 'vidrio' } as const;
      return { ...piece, ...tempered, panelFillAreas: [...(piece.panelFillAreas ?? []), panel] };
    });
    const state = orderAll(createQuotationWorkOrder(supplied(stockOf()), { ...quotation, piezas }, at(5)));
    const line = state.purchases[0]?.lines[0];
    const originIn = (unit: 'cm' | 'in') =>
      line && needOrigins(state, { measurementPreferences: { unit, inchPrecision: 8 } })(line);
    expect(originIn('cm')).toBe('Ana Torres · claro · 9 mm · 90 cm × 80 cm x3 · 150 cm × 40 cm x1 (medida exterior)');
    // 90 cm are about 35.43 inches, which the text gives to the sixteenth although the preference
    // says 8: sizes for the glazier are as exact as those for cutting.
    expect(originIn('in')).toContain('35 7/16″ × 31 1/2″ x3');
  });
});
