import { expect, test } from 'vitest';
import { calculatedQuotation, stockOf } from '../inventory-fixture';
import { setInstallationStatus } from '../installations';
import type { InventoryState } from '../types';
import { openNeeds } from './order-material';
import { startQuotationProduction } from './start-production';
import { completeWorkOrder, currentWorkOrder } from './work-orders';

test('a finished order lacks only glass to size, and nothing once it is installed or its job is over', () => {
  const quotation = calculatedQuotation([{ templado: true, templadoSupplyMode: 'purchased_to_size' }]);
  const { id } = quotation;
  const needsOf = (state: InventoryState, ...over: string[]) => {
    const order = currentWorkOrder(state, id);
    return order && openNeeds(state, order, (job) => over.includes(job)).map(({ requirement }) => requirement.status);
  };
  const started = startQuotationProduction(stockOf(), quotation);
  expect(new Set(needsOf(started))).toEqual(new Set(['linked', 'manual_only', 'purchase_to_size']));
  expect(needsOf(started, id)).toEqual([]);

  const finished = completeWorkOrder(started, `work-order:${id}`);
  expect(needsOf(finished)).toEqual(['purchase_to_size']);
  expect(needsOf(finished, id)).toEqual([]);
  expect(needsOf(setInstallationStatus(finished, `installation:work-order:${id}`, 'installed'))).toEqual([]);
});
