import { expect, test } from 'vitest';
import type { PurchaseBalance } from '@/lib/finance/balances';
import type { PurchaseLine, PurchaseOrder } from '@/lib/inventory/purchase-types';
import { purchaseDetail, purchaseTitle } from './purchase-texts';

const order = (hour: number, ...materialIds: (string | null)[]) =>
  ({
    supplierId: 's',
    createdAt: `2027-01-04T${hour}:00:00.000Z`,
    lines: materialIds.map((materialId) => ({ materialId, description: 'Riel · natural' }) as PurchaseLine),
  }) as PurchaseOrder;

const detail = (owed: PurchaseBalance) =>
  purchaseDetail('Pendiente', owed, { supplierOf: () => 'Aluminios', currencyCode: 'MXN' });

test('two orders of one day to one supplier never read alike', () => {
  const texts = (purchase: PurchaseOrder) => [
    purchaseTitle(purchase, { materialNameOf: (id) => `Riel · Serie ${id}` }),
    detail({ purchase, balance: 100, paid: 50 }),
  ];
  expect(texts(order(15, '3500', null))[0]).toBe('Compra de Riel · Serie 3500 y 1 más');
  expect(texts(order(15, null))[0]).toBe('Compra de Riel · natural');
  expect(texts(order(15, '3500'))).not.toEqual(texts(order(16, '3500')));
});

test('an order whose total nobody knows says what was paid', () => {
  const purchase = order(15, null);
  expect(detail({ purchase, balance: null, paid: 4000 })).toContain('Pendiente · Pagado $4,000.00 · Aluminios');
  expect(detail({ purchase, balance: null, paid: 0 })).not.toContain('Pagado');
});
