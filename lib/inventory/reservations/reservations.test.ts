/*
 * Runs the allocators and the reservation functions on small stocks and compares the allocations,
 * shortages and movements that come out. Each call returns a state that the next one takes, so a
 * test reads as a history: reserve, receive, cancel, reserve again. The times from `at` must be
 * kept apart with care, since they end up in the ids of movements and suppliers. Where a call has
 * nothing to do, `toBe` checks that the very same state object comes back.
 */
import { describe, expect, test } from 'vitest';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import { cancelPurchaseOrder, createPurchaseOrder } from '@/lib/purchases/purchasing';
import { receivePurchaseLine } from '@/lib/purchases/receiving';
import { saveInventorySupplier } from '@/lib/purchases/suppliers';
import { samplePiece, sampleQuotation } from '@/lib/quote/quotation-fixture';
import {
  at,
  CLEAR_GLASS,
  paneQuotation,
  RAIL,
  railQuotation,
  RIVETS,
  rivetQuotation,
  stockOf,
} from '../inventory-fixture';
import { addInventoryLot } from '../lots';
import type { PurchaseLine } from '../purchase-types';
import { LAMINATED_NOTE } from '../requirements/glass-supply';
import type { GlassRequirement, InventoryReservation, InventoryState } from '../types';
import { lacksMaterial } from '../work-orders/order-material';
import { startQuotationProduction } from '../work-orders/start-production';
import { cancelReadyQuotationWorkOrder, createQuotationWorkOrder } from '../work-orders/work-orders';
import { allocateLinearRequirement } from './allocate-linear';
import { isForSameGlass } from './panes-at-hand';
import { fillReservationShortage, releaseQuotationInventory, reserveQuotationInventory } from './reservations';

/**
 * Takes the last reservation in the list and throws on an empty one, so that a test fails here
 * with a clear message and not later on undefined.
 */
const reserved = (state: InventoryState): InventoryReservation => {
  const last = state.reservations.at(-1);
  if (!last) throw new Error('nothing was reserved');
  return last;
};

describe('bars', () => {
  const remnant = (id: string, lengthCm: number, quantity = 1) =>
    ({ id, materialId: RAIL, kind: 'remnant', lengthCm, quantity }) as const;
  const need = (cutLengthsCm: number[]) => ({ materialId: RAIL, sourceKey: '', cutLengthsCm });
  const bar = (lengthCm: number) => ({ id: 'bar', materialId: RAIL, kind: 'full_bar', lengthCm }) as const;

  // The room left follows from 0.3 cm lost with each cut, the last one included: 80 - 70 - 0.3 =
  // 9.7. A full bar also loses 5 cm at its head, so a bar of 100 takes at most 94.7. On a remnant
  // of 50, two cuts of 24.7 use it up exactly, while 49.8 would need 50.1 and stays open although
  // a second remnant is free.
  test.each([
    [
      'remnants first, the shortest first',
      [bar(610), remnant('120', 120), remnant('80', 80)],
      [100, 70],
      ['80:0 70 → 9.7', '120:0 100 → 19.7'],
    ],
    ['the head of a whole bar is trimmed', [bar(100)], [94.7], ['bar:0 94.7 → 0']],
    ['so this one is too long', [bar(100)], [94.8], []],
    ['a remnant gives all of its length', [remnant('r', 50, 2)], [24.7, 49.8, 24.7], ['r:0 24.7 24.7 → 0']],
    ['half a bar is none', [remnant('r', 50, 1.5)], [30, 30], ['r:0 30 → 19.7']],
  ])('%s', (_, lots, cutLengthsCm, expected) => {
    const { allocations, shortage } = allocateLinearRequirement(stockOf(...lots), need(cutLengthsCm));
    expect(
      allocations.map(
        (held) => `${held.lotId}:${held.lotUnitIndex} ${held.cutsCm.join(' ')} → ${held.remainingLengthCm}`,
      ),
    ).toEqual(expected);
    // No cut may get lost or be counted twice: each is either in an allocation or in the shortage.
    expect(shortage).toBe(cutLengthsCm.length - allocations.flatMap(({ cutsCm }) => cutsCm).length);
  });

  // The search is quick; this is the cutter's way, cut by cut.
  test('every bar takes, longest first, all that still fits', () => {
    // The multipliers scatter the lengths without chance, so each run sees the same 300 cuts from
    // 10 to 299.9 cm and 80 remnants from 40 to 339.9 cm. No two remnants are equally long, which
    // leaves their order by length without ties.
    const cutLengthsCm = Array.from({ length: 300 }, (_, index) => 10 + ((index * 7919) % 2900) / 10);
    const lengths = Array.from({ length: 80 }, (_, index) => 40 + ((index * 104_729) % 3000) / 10);
    const state = stockOf(...lengths.map((lengthCm, index) => remnant(String(index), lengthCm)));
    const open = [...cutLengthsCm].sort((a, b) => b - a);
    const expected = [...lengths]
      .sort((a, b) => a - b)
      .map((length) => {
        let room = length;
        // The tiny tolerance keeps a cut that fills the room exactly from being refused over a
        // floating-point remainder.
        const fits = (cut: number) => cut + 0.3 <= room + 1e-9;
        const taken: number[] = [];
        // `open` is sorted longest first, so the first cut that fits is also the longest that
        // fits. The list is shared by all bars and shrinks as they take from it, which is why the
        // bars must be visited shortest first, as the allocator does.
        for (let place = open.findIndex(fits); place >= 0; place = open.findIndex(fits)) {
          const [cut = 0] = open.splice(place, 1);
          taken.push(cut);
          room = Number((room - cut - 0.3).toFixed(2));
        }
        return taken;
      })
      .filter((taken) => taken.length > 0);
    const { allocations, shortage } = allocateLinearRequirement(state, need(cutLengthsCm));
    expect(allocations.map(({ cutsCm }) => cutsCm)).toEqual(expected);
    // By now `open` has lost every cut that found a bar; what is left in it is the expected
    // shortage.
    expect(shortage).toBe(open.length);
  });
});

describe('glass', () => {
  const sheet = { id: 'sheet', materialId: CLEAR_GLASS, kind: 'sheet', widthCm: 180, heightCm: 260 } as const;

  test('a pane that is too large keeps no other from a free sheet', () => {
    // The large pane comes first by area and closes the sheet before anything is placed, so the
    // first pass yields nothing. The second pass offers only panes that fit, and the three small
    // ones land on the one sheet.
    const quotation = paneQuotation('1', { ancho: 190, alto: 270 }, { ancho: 80, alto: 50, cantidad: 3 });
    expect(reserved(reserveQuotationInventory(stockOf(sheet), quotation))).toMatchObject({
      status: 'shortage',
      reservedQuantity: 3,
      shortageQuantity: 1,
      shortageDescription: 'Faltan 1 unidad(es) física(s).',
      allocations: [
        { lotId: 'sheet', cuts: [{ id: '1:vidrio:1-0_0' }, { id: '1:vidrio:1-1_0' }, { id: '1:vidrio:1-2_0' }] },
      ],
    });
  });

  test('offcuts go before sheets, and only leftovers of the smallest sizes are kept', () => {
    const offcut = { ...sheet, id: 'offcut', kind: 'glass_remnant', widthCm: 100, heightCm: 100 } as const;
    // The pane leaves 100 × 70 below it and a strip 15 cm wide beside it. `toMatchObject` still
    // compares the length of arrays, so the single remnant expected here also proves that the
    // strip was dropped.
    const quotation = paneQuotation('1', { ancho: 85, alto: 30 });
    expect(reserved(reserveQuotationInventory(stockOf(sheet, offcut), quotation)).allocations).toMatchObject([
      { lotId: 'offcut', remnants: [{ widthCm: 100, heightCm: 70 }] },
    ]);
  });

  test('a receipt places only the pane that is missing', () => {
    const small = { ...sheet, widthCm: 100, heightCm: 50 };
    // The sheet of 100 × 50 holds two of the three panes, which leaves a shortage of one.
    const short = reserveQuotationInventory(stockOf(small), paneQuotation('1', { ancho: 50, alto: 50, cantidad: 3 }));
    const { id } = reserved(short);
    const more = { ...small, id: 'more', quantity: 5, location: '', note: '', createdAt: at(3), updatedAt: at(3) };
    const { state, allocations } = fillReservationShortage(
      addInventoryLot(short, { lot: more, movementId: 'm' }),
      id,
      at(4),
    );
    // Five more sheets are there, but only one is taken, with one cut: the returned allocations
    // are the new ones alone, while the reservation below counts old and new together.
    expect(allocations).toMatchObject([{ lotId: 'more', cuts: [{ widthCm: 50 }] }]);
    expect(reserved(state)).toMatchObject({
      status: 'active',
      reservedQuantity: 3,
      shortageQuantity: 0,
      shortageDescription: '',
      reservedLotIds: ['sheet', 'more'],
      updatedAt: at(4),
    });
    expect(state.movements.at(-1)).toMatchObject({ id: `movement:purchase-reserve:${id}:1:${at(4)}`, type: 'reserve' });
    expect(fillReservationShortage(state, id).state).toBe(state);
  });
});

test('panes that were bought to size serve their quotation again after it was changed; its order waits for the others', () => {
  const doors = (ancho: number) =>
    sampleQuotation({
      id: '1',
      piezas: [
        samplePiece({
          templado: true,
          templadoSupplyMode: 'purchased_to_size',
          panelFillAreas: [{ ancho, alto: 80, cantidad: 3, material: 'vidrio' }],
        }),
      ],
    });
  const approved = createQuotationWorkOrder(
    saveInventorySupplier(stockOf(), { name: 'Vidrios' }, at(1)),
    doors(90),
    at(2),
  );
  const needs = buildPurchaseCandidates(approved).map(({ id }) => id);
  // The supplier's id is built from the time it was saved, so this must repeat the `at(1)` from
  // above.
  const ordered = createPurchaseOrder(approved, `supplier:${at(1)}`, needs, '', at(3));
  const [purchase] = ordered.purchases;
  const receipt = { purchaseId: purchase?.id ?? '', lineId: purchase?.lines[0]?.id ?? '', quantity: 2, location: '' };
  const received = receivePurchaseLine(ordered, receipt, at(4));
  // Two of three panes have come. "active" doesn't mean complete here: the third isn't counted as
  // a shortage, and only `lacksMaterial` tells that it is missing.
  expect(reserved(received)).toMatchObject({ status: 'active', reservedQuantity: 2 });
  expect(lacksMaterial(reserved(received))).toBe(true);

  // The purchase is cancelled first, then the work order. The two panes received stay in stock,
  // free for the next approval.
  const taken = cancelReadyQuotationWorkOrder(cancelPurchaseOrder(received, receipt.purchaseId, at(5)), '1', at(5));
  const again = createQuotationWorkOrder(taken, doors(90), at(6));
  expect(reserved(again).allocations).toEqual(reserved(received).allocations);
  expect(buildPurchaseCandidates(again)).toMatchObject([{ quantity: 1 }]);
  expect(startQuotationProduction(again, doors(90), at(7)).lots).toEqual([]);
  // Starts from `taken` again, not from `again`, so the panes of 90 cm are still free. They don't
  // serve doors of 95 cm, and everything has to be bought.
  expect(reserved(createQuotationWorkOrder(taken, doors(95), at(6)))).toMatchObject({ status: 'purchase_required' });
});

// A note that is only the laminated prefix matches any laminated glass. Once it says more, the
// notes must be equal, as the first row shows; the last row shows that a mere common beginning
// isn't enough for other glass.
test.each([
  [`${LAMINATED_NOTE} claro 3+3 mm.`, `${LAMINATED_NOTE} claro 6+6 mm.`, false],
  // Ordered by an early version, which didn't say more.
  [LAMINATED_NOTE, `${LAMINATED_NOTE} claro 6+6 mm.`, true],
  ['claro · 6 mm.', 'claro · 6 mm. Esmerilado.', false],
])('panes bought as "%s" serve for "%s": %s', (bought, needed, expected) => {
  // Only the fields that the check reads are filled in. `rectangles` must be present even though
  // it is empty, because a requirement without that key never counts as glass.
  const reservations = [{ id: 'r', requirement: { rectangles: [], note: bought } }] as never;
  const line = { directToWorkOrder: true, reservationId: 'r' } as PurchaseLine;
  expect(isForSameGlass(line, { note: needed } as GlassRequirement, { reservations })).toBe(expected);
});

test('pieces are taken from lot after lot, those that others hold excepted', () => {
  const lot = (id: string, quantity: number) => ({ id, materialId: RIVETS, kind: 'units', quantity }) as const;
  const state = reserveQuotationInventory(stockOf(lot('A', 5), lot('B', 3)), rivetQuotation('1', 3));
  // Lot A has 5 - 3 = 2 left and B gives its 3, so 5 of the 6.5 are held and 1.5 are lacking.
  expect(reserved(reserveQuotationInventory(state, rivetQuotation('2', 6.5)))).toMatchObject({
    allocations: [
      { lotId: 'A', quantity: 2 },
      { lotId: 'B', quantity: 3 },
    ],
    reservedQuantity: 5,
    shortageQuantity: 1.5,
  });
  // Added up as floating-point numbers, the three parts come to slightly less than 1. Without
  // rounding, the late request would be given that speck of a cartridge.
  const shared = [0.7, 0.2, 0.1].reduce(
    (held, part) => reserveQuotationInventory(held, rivetQuotation(String(part), part)),
    stockOf(lot('one', 1)),
  );
  expect(reserved(reserveQuotationInventory(shared, rivetQuotation('late', 1)))).toMatchObject({ allocations: [] });
});

test('two needs of one quotation never hold the same bar', () => {
  // The panels around a light door come from the 3-inch line, as the window beside it.
  const piece = { colorAluminio: 'natural', panelFillType: 'plastico' } as const;
  const cut = [{ perfil: 'Escalonado', medida: 400, cantidad: 1 }];
  const quotation = sampleQuotation({
    piezas: [samplePiece(piece), samplePiece({ ...piece, id: '2', producto: 'puerta_abatible' })],
    cortesPorPieza: [cut, cut],
  });
  // Both pieces need this same material but get a reservation each. The second must already see
  // the bar held by the first, or both would name index 0.
  const materialId = 'material:standard-profile:aluminio_3pulg:Escalonado:natural';
  const { reservations } = reserveQuotationInventory(stockOf({ id: 'lot', materialId, quantity: 2 }), quotation);
  expect(reservations.map(({ allocations }) => allocations)).toMatchObject([
    [{ lotUnitIndex: 0 }],
    [{ lotUnitIndex: 1 }],
  ]);
});

test('a quotation is reserved once, gives back what it holds, and can be reserved again', () => {
  const quotation = railQuotation('1', 300, 200);
  const state = reserveQuotationInventory(stockOf({ id: 'lot', materialId: RAIL }), quotation, at(2));
  // One bar serves both cuts, so the quantity is 1 and the length is 300 + 200 = 500, without what
  // the saw and the trim take.
  expect(state.movements.at(-1)).toEqual({
    id: `movement:reservation:1:0:${at(2)}:0`,
    type: 'reserve',
    materialId: RAIL,
    lotId: 'lot',
    quotationId: '1',
    quantity: 1,
    lengthCm: 500,
    note: 'Reserva automática · Riel · natural',
    createdAt: at(2),
  });
  expect(reserveQuotationInventory(state, quotation, at(3))).toBe(state);

  const released = releaseQuotationInventory(state, '1', at(3));
  // The allocations stay on the released reservation as a record. They no longer hold the bar,
  // which is why the quotation can be reserved again below.
  expect(reserved(released)).toMatchObject({ status: 'released', allocations: [{ lotId: 'lot' }] });
  expect(released.movements.at(-1)).toMatchObject({ type: 'release', note: 'Liberación de reserva · Riel · natural' });
  expect(releaseQuotationInventory(released, '1', at(4))).toBe(released);
  expect(reserved(reserveQuotationInventory(released, quotation, at(5)))).toMatchObject({ status: 'active' });
});
