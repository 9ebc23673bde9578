import { expect, test, vi } from 'vitest';
import { at, RAIL, railQuotation, stockOf } from '../inventory-fixture';
import { createMissingWorkOrders } from './missing-orders';

test('every approved quotation gets one order, the first the free bar, and a damaged one keeps nobody from theirs', () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const approved = (id: string) => ({ ...railQuotation(id, 600), status: 'aprobado' as const });
  const quotations = [
    railQuotation('pending', 600),
    { ...approved('damaged'), cliente: null as never },
    approved('new'),
    approved('old'),
  ];
  const ordered = createMissingWorkOrders(stockOf({ id: 'bar', materialId: RAIL }), quotations, at(3));
  expect(ordered.workOrders.map(({ quotationId }) => quotationId)).toEqual(['new', 'old']);
  expect(ordered.reservations.map(({ quotationId, status }) => `${quotationId} ${status}`)).toEqual([
    'new active',
    'old shortage',
  ]);
  expect(logged).toHaveBeenCalledOnce();
  expect(createMissingWorkOrders(ordered, quotations, at(4))).toBe(ordered);
});
