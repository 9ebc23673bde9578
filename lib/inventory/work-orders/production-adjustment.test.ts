/*
 * Books extra consumption and returns on order "P" and compares the lots, holds, shortages and
 * movements that come of it. One group of cases starts with enough stock, so that "P" lacks
 * nothing and the extra is taken from free bars or from those that waiting orders hold. The other
 * starts production on empty stock, which leaves "P" consumed with a shortage, and only then puts
 * lots in: what is taken by hand must cover that shortage, and an equal return must open it again.
 */
import { describe, expect, test } from 'vitest';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import {
  at,
  OWN_RAIL,
  ownRailQuotation,
  RAIL,
  railQuotation,
  RIVETS,
  rivetQuotation,
  stockOf,
} from '../inventory-fixture';
import { setInventoryMaterialLink } from '../material-links';
import type { InventoryLot, InventoryState, ProductionAdjustment } from '../types';
import { applyProductionAdjustment } from './production-adjustment';
import { startQuotationProduction } from './start-production';
import { createQuotationWorkOrder } from './work-orders';

const lot = { id: 'lot', materialId: RAIL };
/**
 * Its cut of 600 needs nearly a whole bar of 610, so nothing waiting can share that bar.
 */
const PRODUCED = railQuotation('P', 600);

/** The stock with order "P" in production, which took the bar of its own, and these orders waiting. */
const inProduction = (quantity: number, ...waiting: [id: string, cut: number][]): InventoryState =>
  waiting.reduce(
    (state, [id, cut]) => createQuotationWorkOrder(state, railQuotation(id, cut)),
    startQuotationProduction(stockOf({ ...lot, quantity: quantity + 1 }), PRODUCED),
  );

type Extra = Extract<ProductionAdjustment, { kind: 'consume_extra' }>;
/**
 * Without a length it takes a whole bar. The spaces around the note are there to be trimmed.
 */
const extra = (changes: Partial<Extra> = {}): Extra => ({
  kind: 'consume_extra',
  workOrderId: 'work-order:P',
  materialId: RAIL,
  lotId: 'lot',
  quantity: 1,
  note: ' Corte dañado ',
  movementId: 'extra',
  ...changes,
});

/**
 * The empty dates and note of the lot are overwritten when it is booked. Only quantity and length
 * vary, as these decide whether a return matches an earlier entry.
 */
const back = (size: Pick<InventoryLot, 'quantity' | 'lengthCm'>): ProductionAdjustment => ({
  kind: 'return_to_stock',
  workOrderId: 'work-order:P',
  lot: { ...lot, id: 'back', kind: 'remnant', ...size, location: 'Producción', note: '', createdAt: '', updatedAt: '' },
  note: 'Sobró',
  movementId: 'return',
});

const lotsOf = ({ lots }: InventoryState) =>
  lots.map(({ id, quantity, lengthCm }) => `${id} ${quantity} × ${lengthCm}`);
/**
 * Consumed reservations are left out, which hides "P" and shows just the orders that wait. "A
 * active 0 lot:0 → 204.7" reads: order A lacks nothing and holds bar 0 of the lot, with 204.7 left
 * on it.
 */
const holdsOf = ({ reservations }: InventoryState) =>
  reservations
    .filter(({ status }) => status !== 'consumed')
    .map(({ quotationId, status, shortageQuantity, allocations }) => {
      const held = allocations.map((each) =>
        each.kind === 'linear' ? `${each.lotId}:${each.lotUnitIndex} → ${each.remainingLengthCm}` : each.kind,
      );
      return [quotationId, status, shortageQuantity, ...held].join(' ');
    });

describe('extra consumption', () => {
  test('a length comes from a free bar; its rest is a lot of its own', () => {
    // Four bars come in and "P" takes one. Of the three left A holds bar 0, so the 250 is cut from
    // a free one: two whole bars stay, and 610 − 250 = 360 becomes a lot.
    const state = applyProductionAdjustment(inProduction(3, ['A', 400]), extra({ lengthCm: 250 }), at(8));
    expect(lotsOf(state)).toEqual(['lot 2 × 610', 'lot:partial:extra 1 × 360']);
    expect(holdsOf(state)).toEqual(['A active 0 lot:0 → 204.7']);
    expect(state.movements.at(-1)).toEqual({
      id: 'extra',
      type: 'adjustment_out',
      materialId: RAIL,
      lotId: 'lot',
      quotationId: 'P',
      workOrderId: 'work-order:P',
      quantity: 1,
      lengthCm: 250,
      note: 'Corte dañado',
      createdAt: at(8),
    });
    // "P" is the first order because inProduction starts it before it adds those that wait.
    expect(state.workOrders[0]).toMatchObject({ updatedAt: at(8) });
    expect(state.workOrders[0]?.movementIds.at(-1)).toBe('extra');
  });

  // Each hold must be on a bar that exists: production consumes it without looking.
  test.each<[string, InventoryState, Partial<Extra>, string[], string[]]>([
    [
      'without a free bar, one that can spare the length: its hold follows',
      inProduction(3, ['A', 600], ['B', 300], ['C', 600]),
      { lengthCm: 250 },
      ['lot 2 × 610', 'lot:partial:extra 1 × 360'],
      ['A active 0 lot:0 → 4.7', 'B active 0 lot:partial:extra:0 → 54.7', 'C active 0 lot:1 → 4.7'],
    ],
    [
      'the last bar stays its lot',
      inProduction(1, ['A', 300]),
      { lengthCm: 250 },
      ['lot 1 × 360'],
      ['A active 0 lot:0 → 54.7'],
    ],
    [
      'else the newest hold gives way',
      inProduction(2, ['A', 600], ['B', 500]),
      { lengthCm: 250 },
      ['lot 1 × 610', 'lot:partial:extra 1 × 360'],
      ['A active 0 lot:0 → 4.7', 'B shortage 1'],
    ],
    ['also on the last bar', inProduction(1, ['A', 600]), { lengthCm: 610 }, [], ['A shortage 1']],
    [
      'a length of several bars: each is a free one, then one that can spare it, then the newest hold',
      inProduction(5, ['A', 300], ['B', 600], ['C', 600]),
      { quantity: 4, lengthCm: 250 },
      ['lot 1 × 610', ...[1, 2, 3, 4].map((bar) => `lot:partial:extra${bar > 1 ? `:${bar}` : ''} 1 × 360`)],
      ['A active 0 lot:partial:extra:3:0 → 54.7', 'B active 0 lot:0 → 4.7', 'C shortage 1'],
    ],
    [
      'several whole bars by their length, and half a bar as one',
      inProduction(3),
      { quantity: 2.5, lengthCm: 610 },
      [],
      [],
    ],
    [
      'whole bars: the free one, then the newest hold',
      inProduction(3, ['A', 600], ['B', 600]),
      { quantity: 2 },
      ['lot 1 × 610'],
      ['A active 0 lot:0 → 4.7', 'B shortage 1'],
    ],
  ])('%s', (_, state, changes, lots, holds) => {
    // In the first case A, B and C hold a bar each. Only B's can lose 250 and still give 300, so B
    // moves to the rest of 360 and C, now on the second of two bars, gets index 1. With four cuts
    // of 250 from five bars, two come from free bars, the third from A's, whose hold moves to that
    // rest, and the fourth from C's, which is left with a shortage.
    const adjusted = applyProductionAdjustment(state, extra(changes));
    expect(lotsOf(adjusted)).toEqual(lots);
    expect(holdsOf(adjusted)).toEqual(holds);
    // A typed length is cut from whole bars, so 2.5 is booked as 3; the other quantities are whole
    // already.
    expect(adjusted.movements.at(-1)).toMatchObject({ quantity: Math.ceil(changes.quantity ?? 1) });
  });
});

test.each<[string, Partial<Extra>, number]>([
  ['a whole bar', {}, 1],
  ['a cut of the length that was missing', { lengthCm: 600 }, 1],
  ['a shorter one', { lengthCm: 599 }, 2],
  ['three such cuts', { quantity: 3, lengthCm: 600 }, 0],
])('what an order lacked counts when it is taken by hand: %s', (_, changes, lacking) => {
  // With nothing in stock both cuts of 600 stay missing: the reservation is consumed with a
  // shortage of 2.
  const started = startQuotationProduction(stockOf(), railQuotation('P', 600, 600));
  // The lots are put in directly, since nothing may fill the shortage before the adjustment does.
  // A typed 600 then covers one cut, while 599 covers none: even with 0.16 off for rounding the
  // cut needs 599.84.
  const entered = { ...started, lots: stockOf({ ...lot, quantity: 3 }).lots };
  const adjusted = applyProductionAdjustment(entered, extra(changes));
  expect(adjusted.reservations).toMatchObject([{ status: 'consumed', shortageQuantity: lacking }]);
  // What is left to buy must follow the shortage; once nothing is lacking there is no candidate,
  // hence the 0.
  expect(buildPurchaseCandidates(adjusted)[0]?.quantity ?? 0).toBe(lacking);
  expect(adjusted.movements.map(({ type }) => type)).toEqual(['adjustment_out']);

  // The same defaults as the entry: one bar of 610 when no length was typed.
  const { quantity = 1, lengthCm = 610 } = changes;
  const giveBack = (length: number) => applyProductionAdjustment(adjusted, back({ quantity, lengthCm: length }));
  // One centimetre less doesn't match the entry, so it counts as leftover material and opens
  // nothing.
  expect(giveBack(lengthCm - 1).reservations).toEqual(adjusted.reservations);
  expect(giveBack(lengthCm).reservations).toMatchObject([{ status: 'consumed', shortageQuantity: 2, allocations: [] }]);
});

test.each<[string, Partial<Extra>, number[], number]>([
  ['two', { lengthCm: 500 }, [250, 250], 0],
  ['three', { lengthCm: 540 }, [180, 180, 180], 0],
  ['one of two', { lengthCm: 250 }, [250, 250], 1],
  ['the longest with the one that fits beside it', { lengthCm: 500 }, [200, 300, 250], 1],
  ['one of two with no room for the saw between them', { lengthCm: 610 }, [305, 305], 1],
  ['from two bars, one of them whole', { quantity: 2, lengthCm: 500 }, [250, 500, 250], 0],
  ['two of 67.24, which the cutting order prints as 67.2', { lengthCm: 134.4 }, [67.24, 67.24], 0],
  ['two of 30.32, which it prints as 11 7/8"', { lengthCm: 60.32 }, [30.32, 30.32], 0],
  ['none that is longer, whatever the saw takes beside others', { lengthCm: 300 }, [300.2, 150, 150], 1],
])('a length counts for the missing cuts that it is made of: %s', (_, changes, cuts, lacking) => {
  // The cuts are tried from the longest down. For 500 against 200, 300 and 250, the 300 uses
  // 299.84 and leaves 200.16: too short for 250, enough for 200, so one is lacking. For 610
  // against two of 305 the typed length would do, but after the first cut and the saw the bar has
  // less than 305 left.
  const started = startQuotationProduction(stockOf(), railQuotation('P', ...cuts));
  const entered = { ...started, lots: stockOf({ ...lot, quantity: 2 }).lots };
  const adjusted = applyProductionAdjustment(entered, extra(changes));
  expect(adjusted.reservations).toMatchObject([{ status: 'consumed', shortageQuantity: lacking }]);
  // The changes come last so that the return has the quantity and length of the entry, without
  // which it wouldn't match.
  const given = applyProductionAdjustment(adjusted, back({ quantity: 1, lengthCm: 0, ...changes }));
  expect(given.reservations).toMatchObject([{ shortageQuantity: cuts.length, allocations: [] }]);
});

test('a length counts for the longest missing cut also when another profile takes the same bars', () => {
  const profiles = [OWN_RAIL, { ...OWN_RAIL, profileId: 'Hoja' }];
  const linked = profiles.reduce(
    (state, source) => setInventoryMaterialLink(state, source, RAIL, at(1), `link:${source.profileId}`),
    stockOf(),
  );
  // The first profile gets a cut of 250 and the second one of 300, so the longest isn't in the
  // first reservation.
  const cuts = profiles.map(({ profileId }, index) => ({ perfil: profileId, medida: 250 + 50 * index, cantidad: 1 }));
  const started = startQuotationProduction(linked, { ...ownRailQuotation('P'), cortesPorPieza: [cuts] });
  const adjusted = applyProductionAdjustment({ ...started, lots: stockOf(lot).lots }, extra({ lengthCm: 300 }));
  // Taken reservation by reservation, the 250 would use up the typed 300 and leave the other cut
  // missing.
  expect(adjusted.reservations.map(({ shortageQuantity }) => shortageQuantity)).toEqual([1, 0]);
});

test('of two equal entries each that comes back is missing again', () => {
  const started = startQuotationProduction(stockOf(), railQuotation('P', 600, 600));
  const entered = { ...started, lots: stockOf({ ...lot, quantity: 3 }).lots };
  // The two entries differ only in their movement id, by which a return tells whose cover to undo.
  const both = [extra(), { ...extra(), movementId: 'second' }].reduce(
    (state, entry) => applyProductionAdjustment(state, entry),
    entered,
  );
  const returned = back({ quantity: 1, lengthCm: 610 });
  const first = applyProductionAdjustment(both, returned);
  // The lots are emptied because a lot with the id "back" would be refused the second time. The
  // first return stays in the movements and cancels out the newest entry, so this one reaches the
  // older.
  const second = applyProductionAdjustment({ ...first, lots: [] }, returned);
  expect([both, first, second].map(({ reservations }) => reservations[0]?.shortageQuantity)).toEqual([0, 1, 2]);
});

test('pieces that others count on are missing from their orders, the newest first', () => {
  const stock = stockOf({ id: 'lot', materialId: RIVETS, kind: 'units', quantity: 10 });
  // "P" finds no rail in this stock and takes nothing. A, B and C hold 4 + 2 + 3 of the ten
  // rivets, which leaves one free.
  const waiting = [rivetQuotation('A', 4), rivetQuotation('B', 2), rivetQuotation('C', 3)].reduce(
    (state: InventoryState, quotation) => createQuotationWorkOrder(state, quotation),
    startQuotationProduction(stock, PRODUCED),
  );
  // Five are the free one, C's three and one of B's two; A, the oldest, keeps its four.
  const adjusted = applyProductionAdjustment(waiting, extra({ materialId: RIVETS, quantity: 5 }));
  expect(adjusted.lots).toMatchObject([{ quantity: 5 }]);
  expect(
    adjusted.reservations
      .filter(({ materialId }) => materialId === RIVETS)
      .map(({ quotationId, status, allocations, shortageQuantity }) => {
        const held = allocations.map((each) => (each.kind === 'units' ? each.quantity : each.kind));
        return [quotationId, status, ...held, shortageQuantity].join(' ');
      }),
  ).toEqual(['A active 4 0', 'B shortage 1 1', 'C shortage 3']);
});

test('material that comes back is a lot again', () => {
  const adjustment = back({ quantity: 2, lengthCm: 90 });
  const state = applyProductionAdjustment(inProduction(1), adjustment, at(8));
  expect(state.lots.at(-1)).toMatchObject({ id: 'back', note: 'Sobró', createdAt: at(8), sourceMovementId: 'return' });
  expect(state.movements.at(-1)).toMatchObject({ type: 'production_return', quantity: 2, lengthCm: 90 });
  // The id of the lot is what is refused here, so booking the same return twice can't double the
  // stock.
  expect(() => applyProductionAdjustment(state, adjustment)).toThrow('El lote devuelto ya existe.');
});

test.each<[Partial<Extra>, string]>([
  [{ note: ' ' }, 'La nota del ajuste es obligatoria.'],
  [{ workOrderId: '' }, 'La orden de trabajo no existe.'],
  [{ workOrderId: 'work-order:A' }, 'Sólo se ajusta material en una orden en producción.'],
  [{ quantity: 0 }, 'La cantidad del ajuste debe ser mayor que cero.'],
  [{ materialId: 'other' }, 'El lote seleccionado no corresponde al material.'],
  [{ quantity: 3 }, 'La cantidad supera la existencia del lote.'],
  [{ lengthCm: 611 }, 'La longitud supera la existencia del rollo.'],
])('%j is refused', (changes, message) => {
  // Each case spoils one field of a valid entry, so that the other checks pass. Two bars are left
  // after "P" started, hence 3 is too many, and order A is only waiting.
  expect(() => applyProductionAdjustment(inProduction(2, ['A', 100]), extra(changes))).toThrow(message);
});
