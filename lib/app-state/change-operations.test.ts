/*
 * Runs the app's operations against in-memory storage, then reads the stored inventory back to see
 * which jobs hold a bar and which still lack one. Stock enters through `changeOperations` too, so
 * a new bar is shared out on entry just as a freed one is after a status change. Each step builds
 * on what the one before has stored, so the calls must be awaited in order.
 */
import { beforeEach, expect, test } from 'vitest';
import { persistHistory } from '@/lib/history/history-store';
import { RAIL, railQuotation, stockOf } from '@/lib/inventory/inventory-fixture';
import { addInventoryLot } from '@/lib/inventory/lots';
import { loadInventoryState, saveInventoryState } from '@/lib/inventory/store';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { isoNow } from '@/lib/records/iso-now';
import { buildPurchaseCandidates } from '@/lib/purchases/candidates';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { createAppState } from './app-state';
import { changeOperations } from './change-operations';

beforeEach(() => {
  // Both tests use a quotation A; without the reset the second could find what the first has
  // stored.
  memoryKeyValue.reset();
  memoryFiles.reset();
});

/** Puts one bar in stock, as the inventory does it. */
const enterBar = (id: string) =>
  changeOperations(DEFAULT_SETTINGS, (state) => {
    const dates = { createdAt: isoNow(), updatedAt: isoNow() };
    const bar = { id, materialId: RAIL, kind: 'full_bar', quantity: 1, lengthCm: 610 } as const;
    return addInventoryLot(state, { lot: { ...bar, ...dates, location: '', note: '' }, movementId: `entry:${id}` });
  });

/**
 * Gives lines such as 'B active' in the order of the record. Released reservations are left out,
 * so a cancelled job drops off the list.
 */
const waiting = async () =>
  (await loadInventoryState()).reservations
    .filter(({ status }) => status !== 'released')
    .map(({ quotationId, status }) => `${quotationId} ${status}`);

test('bars go to the jobs that go on: not to a delivered one until it is approved again, and from a cancelled or deleted one to the next', async () => {
  await saveInventoryState(stockOf());
  await persistHistory(['A', 'B', 'C'].map((id) => railQuotation(id, 600)));
  const app = createAppState();
  await app.start();
  const { updateQuotationStatus, removeFromHistory } = app.operations;
  for (const id of ['A', 'B', 'C']) await updateQuotationStatus(id, 'aprobado');
  await updateQuotationStatus('A', 'entregado');
  await enterBar('one');
  // The stored history says that A is delivered, so the bar passes it by and goes to B, the next
  // in line.
  expect(await waiting()).toEqual(['A shortage', 'B active', 'C shortage']);
  await updateQuotationStatus('B', 'cancelado');
  expect(await waiting()).toEqual(['A shortage', 'C active']);
  await enterBar('two');
  expect(await waiting()).toEqual(['A shortage', 'C active']);
  await updateQuotationStatus('A', 'aprobado');
  // A has its order already, so approving it again fills the old shortage with the bar that lay
  // free.
  expect(await waiting()).toEqual(['A active', 'C active']);

  await updateQuotationStatus('B', 'aprobado');
  expect(await waiting()).toEqual(['A active', 'C active', 'B shortage']);
  await removeFromHistory('A');
  expect(await waiting()).toEqual(['C active', 'B active']);
});

test('what a job held that was delivered without production is gone once it is deleted, but not what came since', async () => {
  await saveInventoryState(stockOf({ id: 'held', materialId: RAIL }));
  const job = railQuotation('A', 590, 580);
  await persistHistory([job]);
  // This app is never started: the operations read the history from the store, and its settings
  // are still the defaults.
  const { updateQuotationStatus, removeFromHistory } = createAppState().operations;
  await updateQuotationStatus('A', 'aprobado');
  await updateQuotationStatus('A', 'entregado');
  await enterBar('new');
  await removeFromHistory('A');
  // Delivery left `held` reserved, so the deletion takes it out of stock; `new` was never given to
  // the finished job and stays.
  expect(await loadInventoryState()).toMatchObject({ lots: [{ id: 'new' }], workOrders: [{ status: 'cancelled' }] });

  // Brought back from its file and made again, it lacks one bar, not also what the first one had lacked.
  await persistHistory([job]);
  await updateQuotationStatus('A', 'aprobado');
  // 590 and 580 don't fit together in a bar of 610: `new` covers one, and one must be bought.
  expect(buildPurchaseCandidates(await loadInventoryState())).toMatchObject([{ quantity: 1 }]);
});
