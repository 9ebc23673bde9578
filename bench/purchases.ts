/*
 * Checks that purchase candidates and balances take time in proportion to the records they read.
 * Each test first confirms the size of a result, then hands the calculation and a maker of records
 * to `compare`. That times ten small records against one of tenfold size and bounds the ratio of
 * their best times.
 */
import { expect, test } from 'vitest';
import { purchaseBalances, quotationBalances } from '@/lib/finance/balances';
import type { FinanceTransaction } from '@/lib/finance/types';
import { at, RAIL, stockOf } from '@/lib/inventory/inventory-fixture';
import type { PurchaseLine, PurchaseOrder } from '@/lib/inventory/purchase-types';
import type { InventoryReservation, InventoryState, WorkOrder } from '@/lib/inventory/types';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';

const ROUNDS = 100;
/**
 * Tenfold data takes 10 times as long where the work grows evenly and 100 times where each entry
 * looks through all others; 15 parts the two and leaves room for noise.
 */
const LIMIT = 15;
/** From 4,097 entries on, the engine takes the memory of a map from the system anew each time. Nobody notices. */
const LARGE_MAP_MS = 1;

const range = (count: number) => Array.from({ length: count }, (_, index) => index);

test('what is missing for 200 work orders, beside that for 20', () => {
  // Three of the 30 needs of each order are on no purchase: 200 × 3 = 600. A wrong count would
  // mean that the timing below measures other work.
  expect(buildPurchaseCandidates(workshop(200))).toHaveLength(600);
  compare(buildPurchaseCandidates, workshop, 20);
});

/** Orders of 30 needs each; one in ten is still to be bought. */
function workshop(orders: number): InventoryState {
  // An id such as `12-7` holds order and need; `split('-')[0]` gets the order `12` back from it.
  const ids = range(orders).flatMap((order) => range(30).map((need) => `${order}-${need}`));
  const reservations = ids.map((id) => ({
    id,
    requirementId: id,
    materialId: RAIL,
    status: 'shortage',
    shortageQuantity: 3,
    workOrderId: id.split('-')[0],
    quotationId: id.split('-')[0],
    allocations: [],
    requirement: { label: 'Riel', sourceKey: '', cutLengthsCm: [300, 200, 100], plannedBars: [] },
  })) as unknown as InventoryReservation[];
  // Builds the same id as the reservation has, which ties the purchase line to its need.
  const lineOf = (order: number, need: number) => {
    const id = `${order}-${need}`;
    const line = { reservationId: id, requirementId: id, materialId: RAIL, quotationId: String(order) };
    return { ...line, quantity: 1, receivedQuantity: 0 } as PurchaseLine;
  };
  // One purchase for each order, without the needs where the sum divides by ten: order 3 leaves
  // out 7, 17 and 27.
  const purchases = range(orders).map((order) => ({
    status: 'ordered',
    lines: range(30)
      .filter((need) => (order + need) % 10 !== 0)
      .map((need) => lineOf(order, need)),
  })) as PurchaseOrder[];
  const workOrders = range(orders).map((order) => ({ id: String(order), status: 'ready' }) as WorkOrder);
  return { ...stockOf(), reservations, purchases, workOrders };
}

test('the balances of 5,000 quotations, beside those of 500', () => {
  // Runs both balances on one ledger, the quotations' first, which is why the length is checked at
  // `[0]`.
  const balances = ({ quotations, ...record }: ReturnType<typeof ledger>) => [
    quotationBalances(quotations, record),
    purchaseBalances(record),
  ];
  expect(balances(ledger(5000))[0]).toHaveLength(5000);
  compare(balances, ledger, 500);
});

/** Four payments for each quotation. */
function ledger(count: number) {
  const quotations = range(count).map((id) =>
    sampleQuotation({ id: String(id), precioRecomendado: 1000, ivaActivo: false }),
  );
  // The remainder deals the payments out in turn: of 500 quotations, number 0 gets payments 0,
  // 500, 1000 and 1500. They lie far apart, so they have to be gathered from the whole list.
  const financeTransactions = range(count * 4).map(
    (index) => ({ type: 'quote_payment', quotationId: String(index % count), amount: 100 }) as FinanceTransaction,
  );
  // One purchase for every five quotations, so `count` should divide by five.
  const purchases = range(count / 5).map(
    (id) => ({ id: at(id % 24) + id, status: 'ordered', lines: [] as PurchaseLine[] }) as PurchaseOrder,
  );
  return { quotations, financeTransactions, purchases };
}

/** Ten small records one after the other, and one that is ten times as large: a busy machine slows both alike. */
function compare<Records>(run: (records: Records) => unknown, make: (count: number) => Records, count: number): void {
  // Ten separate records, so that both sides go through the same amount of data in a round.
  const small = range(10).map(() => make(count));
  const large = make(count * 10);
  const times = { small: Infinity, large: Infinity };
  for (let round = 0; round < ROUNDS; round += 1) {
    // The sum of ten runs, divided to give the time of one. Keeping the lowest round drops those
    // that something else slowed down.
    times.small = Math.min(times.small, timeOf(() => small.forEach(run)) / small.length);
    times.large = Math.min(
      times.large,
      timeOf(() => run(large)),
    );
  }
  // The allowance comes off the large time alone and cannot push it below zero: 0.4 ms small and 5
  // ms large give (5 − 1) / 0.4 = 10.
  const ratio = Math.max(0, times.large - LARGE_MAP_MS) / times.small;
  console.table([{ ...times, ratio, limit: LIMIT }]);
  expect(ratio).toBeLessThanOrEqual(LIMIT);
}

/**
 * For synchronous work only: a promise would be timed up to its return, not its end.
 */
function timeOf(run: () => unknown): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}
