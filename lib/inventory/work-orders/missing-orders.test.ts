/*
 * Covers the two repairs that bring work orders in line with the quotations: opening the missing
 * ones, and cancelling those whose quotation is gone. Both must hand back the very same object
 * when there is nothing to change, which toBe checks by identity.
 */
import { expect, test, vi } from 'vitest';
import { at, RAIL, railQuotation, stockOf } from '../inventory-fixture';
import { cancelOrdersOfDeletedQuotations, createMissingWorkOrders } from './missing-orders';
import { startQuotationProduction } from './start-production';
import { createQuotationWorkOrder } from './work-orders';

test('every approved quotation gets one order, the first the free bar, and a damaged one keeps nobody from theirs', () => {
  // Keeps the error of the damaged quotation out of the test output and lets it be counted below.
  const logged = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const approved = (id: string) => ({ ...railQuotation(id, 600), status: 'aprobado' as const });
  const quotations = [
    railQuotation('pending', 600),
    { ...approved('damaged'), cliente: null as never },
    approved('new'),
    approved('old'),
  ];
  // One bar for two approved quotations: "new" stands first in the list and takes it, so "old"
  // still gets its order, but with a shortage.
  const ordered = createMissingWorkOrders(stockOf({ id: 'bar', materialId: RAIL }), quotations, at(3));
  expect(ordered.workOrders.map(({ quotationId }) => quotationId)).toEqual(['new', 'old']);
  expect(ordered.reservations.map(({ quotationId, status }) => `${quotationId} ${status}`)).toEqual([
    'new active',
    'old shortage',
  ]);
  expect(logged).toHaveBeenCalledOnce();
  expect(createMissingWorkOrders(ordered, quotations, at(4))).toBe(ordered);
});

test('the order of a deleted quotation is cancelled and its bar given back, unless it is being made', () => {
  // Production of M uses up one of the three bars, which leaves one each for A and B.
  const made = startQuotationProduction(
    stockOf({ id: 'bars', materialId: RAIL, quantity: 3 }),
    railQuotation('M', 600),
  );
  const ordered = ['A', 'B'].reduce((state, id) => createQuotationWorkOrder(state, railQuotation(id, 600)), made);
  // The callback tells which quotations still exist. It denies M as well as B, and M stays only
  // because it is in production.
  const left = cancelOrdersOfDeletedQuotations(ordered, (id) => id === 'A', at(3));
  expect(left.workOrders.map(({ quotationId, status }) => `${quotationId} ${status}`)).toEqual([
    'M in_production',
    'A ready',
    'B cancelled',
  ]);
  expect(left.reservations.map(({ status }) => status)).toEqual(['consumed', 'active', 'released']);
  // As a deletion leaves it that was cut short.
  const orderless = { ...ordered, workOrders: [] };
  // There is no order left to cancel, yet the reservation of B, the last in the list, must still
  // be released.
  expect(cancelOrdersOfDeletedQuotations(orderless, (id) => id === 'A').reservations.at(-1)?.status).toBe('released');
  expect(cancelOrdersOfDeletedQuotations(left, (id) => id === 'A')).toBe(left);
});
