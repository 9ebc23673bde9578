import { expect, test } from 'vitest';
import { purchaseBalances, quotationBalances } from '@/lib/finance/balances';
import type { FinanceTransaction } from '@/lib/finance/types';
import { at, RAIL, stockOf } from '@/lib/inventory/inventory-fixture';
import type { InventoryReservation, InventoryState, WorkOrder } from '@/lib/inventory/types';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import type { PurchaseLine, PurchaseOrder } from '@/lib/purchases/types';
import { sampleQuotation } from '@/lib/quote/sample-pieces';

const ROUNDS = 20;
const LIMIT = 15;

const range = (count: number) => Array.from({ length: count }, (_, index) => index);

test('what is missing for 200 work orders, beside that for 20', () => {
  const [few, many] = [workshop(20), workshop(200)];
  expect(buildPurchaseCandidates(many)).toHaveLength(600);
  compare(
    '20 orders',
    () => buildPurchaseCandidates(few),
    '200 orders',
    () => buildPurchaseCandidates(many),
  );
});

/** Orders of 30 needs each; one in ten is still to be bought. */
function workshop(orders: number): InventoryState {
  const ids = range(orders).flatMap((order) => range(30).map((need) => `${order}-${need}`));
  const reservations = ids.map((id) => ({
    id,
    materialId: RAIL,
    status: 'shortage',
    shortageQuantity: 3,
    workOrderId: id.split('-')[0],
    allocations: [],
    requirement: { label: 'Riel', cutLengthsCm: [300, 200, 100] },
  })) as unknown as InventoryReservation[];
  const purchases = range(orders).map((order) => ({
    status: 'ordered',
    lines: range(30)
      .filter((need) => (order + need) % 10 !== 0)
      .map((need) => ({ reservationId: `${order}-${need}`, quantity: 1, receivedQuantity: 0 }) as PurchaseLine),
  })) as PurchaseOrder[];
  const workOrders = range(orders).map((order) => ({ id: String(order), status: 'ready' }) as WorkOrder);
  return { ...stockOf(), reservations, purchases, workOrders };
}

test('the balances of 5,000 quotations, beside those of 500', () => {
  const [few, many] = [ledger(500), ledger(5000)];
  expect(quotationBalances(many.quotations, many)).toHaveLength(5000);
  const balances = ({ quotations, ...record }: ReturnType<typeof ledger>) => [
    quotationBalances(quotations, record),
    purchaseBalances(record),
  ];
  compare(
    '500 quotations',
    () => balances(few),
    '5,000 quotations',
    () => balances(many),
  );
});

/** Four payments for each quotation. */
function ledger(count: number) {
  const quotations = range(count).map((id) =>
    sampleQuotation({ id: String(id), precioRecomendado: 1000, ivaActivo: false }),
  );
  const financeTransactions = range(count * 4).map(
    (index) => ({ type: 'quote_payment', quotationId: String(index % count), amount: 100 }) as FinanceTransaction,
  );
  const purchases = range(count / 5).map(
    (id) => ({ id: at(id % 24) + id, status: 'ordered', lines: [] as PurchaseLine[] }) as PurchaseOrder,
  );
  return { quotations, financeTransactions, purchases };
}

function compare(fewName: string, few: () => unknown, manyName: string, many: () => unknown): void {
  const times = { few: Infinity, many: Infinity };
  // They take turns, so that a busy moment of the machine slows both.
  for (let round = 0; round < ROUNDS; round += 1) {
    times.few = Math.min(times.few, timeOf(few));
    times.many = Math.min(times.many, timeOf(many));
  }
  const ratio = times.many / times.few;
  console.table([{ [fewName]: times.few, [manyName]: times.many, ratio, limit: LIMIT }]);
  expect(ratio).toBeLessThanOrEqual(LIMIT);
}

function timeOf(run: () => unknown): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}
