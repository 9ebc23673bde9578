import { expect, test } from 'vitest';
import { persistHistory } from '@/lib/history/history-store';
import { paneQuotation, stockOf } from '@/lib/inventory/inventory-fixture';
import { loadInventoryState, saveInventoryState } from '@/lib/inventory/store';
import { startQuotationProduction } from '@/lib/inventory/work-orders/start-production';
import { cancelDeletedQuotation } from '@/lib/inventory/work-orders/work-orders';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import { createPurchaseOrder } from '@/lib/purchases/purchasing';
import { receivePurchaseLine } from '@/lib/purchases/receiving';
import { saveInventorySupplier } from '@/lib/purchases/suppliers';
import type { Quotation } from '@/lib/quote/quotation';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { followHistory } from './follow-history';

test('a job in production takes the glass that came while its quotation was deleted, once that is brought back', async () => {
  const pane = paneQuotation('1', { ancho: 90, alto: 80 });
  const tempered = { templado: true, templadoSupplyMode: 'purchased_to_size' } as const;
  const piezas = pane.piezas.map((piece) => ({ ...piece, ...tempered }));
  const quotation: Quotation = { ...pane, status: 'en_proceso', piezas };
  const started = startQuotationProduction(saveInventorySupplier(stockOf(), { name: 'Vidrios' }), quotation);
  const needs = buildPurchaseCandidates(started).map(({ id }) => id);
  const ordered = createPurchaseOrder(started, started.suppliers[0]?.id ?? '', needs, '');
  const [purchase] = ordered.purchases;
  const line = { purchaseId: purchase?.id ?? '', lineId: purchase?.lines[0]?.id ?? '' };
  const deleted = cancelDeletedQuotation(ordered, '1');
  await saveInventoryState(receivePurchaseLine(deleted, { ...line, quantity: 1, location: '' }));
  expect((await loadInventoryState()).lots).toHaveLength(1);

  await persistHistory([quotation]);
  await followHistory(DEFAULT_SETTINGS);
  expect(await loadInventoryState()).toMatchObject({ lots: [], reservations: [{ status: 'consumed' }] });
});
