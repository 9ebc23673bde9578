/*
 * Checks buildOperationalReport against records built around one fixed moment, so no result
 * depends on the day the tests run. The first test feeds it an empty stock, the second moves dates
 * across the start of each period, and the third mixes materials and jobs to check waste and
 * shortages. Stock, movements and reservations hold little more than the fields that the report
 * reads, which is why several are cast to their types.
 */
import { expect, test } from 'vitest';
import { createEmptyInventoryState } from '@/lib/inventory/empty-state';
import { CLEAR_GLASS, RAIL, stockOf } from '@/lib/inventory/inventory-fixture';
import type { InventoryMovement, InventoryReservation, WorkOrder } from '@/lib/inventory/types';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';
import { buildOperationalReport } from './operational-report';

const now = new Date('2027-01-04T12:00:00.000Z');
/**
 * Counts back in the same fixed days as the report, so before(30) is exactly the start of '30d'
 * and before(30, 1) falls one millisecond short of it. Negative days lie ahead of now.
 */
const before = (days: number, ms = 0) => new Date(now.getTime() - days * 86_400_000 - ms).toISOString();

test('nothing gives zeros', () => {
  const report = buildOperationalReport(createEmptyInventoryState(before(0)), [], '90d', now);
  expect(report).toMatchObject({ totalQuotations: 0, shortages: [], finances: [], waste: { linearMeters: 0 } });
  // toMatchObject passes over fields it isn't given, so the five quotation figures are checked
  // here; a figure left out instead of set to 0 would shorten the list.
  expect(Object.values(report.quotations)).toEqual([0, 0, 0, 0, 0]);
});

test('a period starts so many whole days ago, and a record without a date counts only without a limit', () => {
  // The second date is 45 days before now: outside '30d', inside '90d'. The third quotation has no
  // date, so it shows up only under 'all'.
  const quotations = [
    sampleQuotation({ fecha: '4/1/2027', status: undefined }),
    sampleQuotation({ fecha: '20/11/2026', status: 'aprobado' }),
    sampleQuotation({ fecha: '', status: 'entregado' }),
  ];
  // The first order sits right on the 30-day limit and counts, the second misses it by a
  // millisecond, and the third is five days ahead and still counts, as a period has no end.
  const workOrders = [
    { status: 'completed', createdAt: before(30) },
    { status: 'completed', createdAt: before(30, 1) },
    { status: 'in_production', createdAt: before(-5) },
  ] as WorkOrder[];
  const state = { ...createEmptyInventoryState(before(0)), workOrders };
  const count = (period: '30d' | '90d' | 'all') => {
    const report = buildOperationalReport(state, quotations, period, now);
    return [report.totalQuotations, report.workOrders.completed, report.workOrders.inProduction];
  };
  expect([count('30d'), count('90d'), count('all')]).toEqual([
    [1, 1, 1],
    [2, 2, 1],
    [3, 2, 1],
  ]);
});

test('waste is measured by what the material is, and the largest shortage of a job that goes on comes first', () => {
  // The size is spread last, so the glass movement's quantity of 500 replaces the 1.
  const waste = (materialId: string, size: Partial<InventoryMovement>) =>
    ({ type: 'waste', materialId, quantity: 1, createdAt: before(1), ...size }) as InventoryMovement;
  const short = (label: string, shortageQuantity: number, quotationId = '1') =>
    ({
      status: 'shortage',
      shortageQuantity,
      quotationId,
      createdAt: before(1),
      requirement: { label },
    }) as InventoryReservation;
  // No item has the id 'gone', so its waste is measured by length like the rail's.
  const state = {
    ...stockOf({ id: 'lot', materialId: RAIL }),
    movements: [
      waste(RAIL, { lengthCm: 45.5 }),
      waste('gone', { lengthCm: 12.25 }),
      waste(CLEAR_GLASS, { quantity: 500 }),
    ],
    reservations: [short('Riel', 2), short('Jamba', 5), short('Nada', 0), short('Entregada', 9, 'over')],
  };
  // Delivered, so its shortage of 9 drops out; otherwise it would head the list.
  const history = [sampleQuotation({ id: 'over', status: 'entregado' })];
  const report = buildOperationalReport(state, history, '30d', now);
  // 45.5 + 12.25 = 57.75 cm, or 0.5775 m, rounds to 0.58. The glass has no width or height, so its
  // quantity is taken as 500 cm², or 0.05 m².
  expect(report.waste).toEqual({ linearMeters: 0.58, glassSquareMeters: 0.05, movements: 3 });
  expect(report.shortages.map(({ label }) => label)).toEqual(['Jamba', 'Riel']);
  expect(report.inventory).toMatchObject({ lots: 1, reservations: 0, shortageRequirements: 2 });
});
