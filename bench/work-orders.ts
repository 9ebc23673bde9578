/*
 * Measures how the time to create a work order grows with the quotation. One stock, filled for the
 * larger quotation, serves both sizes, and the fastest of several rounds stands for each. The test
 * fails on the ratio of the two times, so the speed of the machine largely cancels out.
 */
import { expect, test } from 'vitest';
import { calculatedQuotation, stockOf } from '@/lib/inventory/inventory-fixture';
import { buildQuotationInventoryRequirements } from '@/lib/inventory/requirements/requirements';
import type { InventoryItem, InventoryLot } from '@/lib/inventory/types';
import { createQuotationWorkOrder } from '@/lib/inventory/work-orders/work-orders';
import type { Quotation } from '@/lib/quote/quotation';

const ROUNDS = 20;

// Twenty sizes times 5 make 100 windows and times 50 make 1,000. A shortage would change the work
// being timed, so its absence is checked first.
test('the work order of 1,000 windows, beside that of 100', () => {
  const few = windows(5);
  const many = windows(50);
  const stock = fullStockFor(many);
  const order = createQuotationWorkOrder(stock, many);
  expect(order.reservations.filter(({ status }) => status === 'shortage')).toEqual([]);

  const times = { few: Infinity, many: Infinity };
  // They take turns, so that a busy moment of the machine slows both.
  for (let round = 0; round < ROUNDS; round += 1) {
    // The minimum drops rounds slowed by other work, and the first ones before the code is warm.
    times.few = Math.min(
      times.few,
      timeOf(() => createQuotationWorkOrder(stock, few)),
    );
    times.many = Math.min(
      times.many,
      timeOf(() => createQuotationWorkOrder(stock, many)),
    );
  }
  // Ten times the windows at linear cost gives about 10; quadratic cost would give about 100, far
  // over the limit of 15.
  const ratio = times.many / times.few;
  console.table([{ '100 windows': times.few, '1,000 windows': times.many, ratio, limit: 15 }]);
  expect(ratio).toBeLessThanOrEqual(15);
});

/** Two-leaf windows in twenty sizes. */
function windows(ofEachSize: number): Quotation {
  // Widths run from 120 to 234 and heights from 100 to 176, so no two sizes are equal.
  const sizes = Array.from({ length: 20 }, (_, index) => ({ ancho: 120 + 6 * index, alto: 100 + 4 * index }));
  return calculatedQuotation(sizes.map((size) => ({ ...size, cantidad: ofEachSize, colorAluminio: 'natural' })));
}

/** More than enough of every material that the quotation needs. */
function fullStockFor(quotation: Quotation) {
  const empty = stockOf();
  // Requirements name a material once per use; the set leaves one lot for each.
  const needed = new Set(buildQuotationInventoryRequirements(quotation, empty).map(({ materialId }) => materialId));
  return stockOf(...empty.items.filter(({ id }) => needed.has(id)).map(lotOf));
}

/**
 * `satisfies` demands an entry for every tracking mode, yet keeps the literal kinds.
 */
const KINDS = {
  linear_lots: { kind: 'full_bar', lengthCm: 610 },
  rectangular_lots: { kind: 'sheet', widthCm: 180, heightCm: 260 },
  units: { kind: 'units' },
} as const satisfies Record<InventoryItem['trackingMode'], Partial<InventoryLot>>;

const lotOf = ({ id, trackingMode }: InventoryItem) => ({
  id: `lot:${id}`,
  materialId: id,
  quantity: 20_000,
  ...KINDS[trackingMode],
});

function timeOf(run: () => unknown): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}
