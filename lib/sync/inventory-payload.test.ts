/*
 * Checks the three steps of sharing an operations record: cutting it down to a payload,
 * recognising a payload that came in, and merging it into the local record. The local and remote
 * states differ in supplier and time, which shows the side each field came from.
 */
import { expect, test } from 'vitest';
import { createEmptyInventoryState } from '@/lib/inventory/empty-state';
import type { InventorySupplier } from '@/lib/inventory/purchase-types';
import {
  createInventorySyncPayload,
  mergeInventorySyncPayload,
  normalizeInventorySyncPayload,
} from './inventory-payload';

const stateOf = (supplier: string, updatedAt: string) => ({
  ...createEmptyInventoryState(updatedAt),
  suppliers: [{ id: supplier } as InventorySupplier],
});

test('suppliers neither leave the device nor come from another one', () => {
  const local = stateOf('ours', '2027-01-01T08:00:00.000Z');
  const remote = stateOf('theirs', '2027-01-01T09:00:00.000Z');
  const payload = createInventorySyncPayload(remote);
  expect(payload).not.toHaveProperty('suppliers');

  // Puts the suppliers back as a sender might. The merge must still keep `ours`, while the time of
  // 09:00 comes from the remote record.
  const received = { ...payload, suppliers: remote.suppliers };
  expect(mergeInventorySyncPayload(local, received)).toEqual({ ...remote, suppliers: local.suppliers });
});

const payload = createInventorySyncPayload(stateOf('ours', '2027-01-01T08:00:00.000Z'));

test('a payload passes as it came, with fields of later versions', () => {
  const later = { ...payload, colour: 'red', settings: { ...payload.settings, minimumAluminumRemnantCm: 0 } };
  // `toBe` asks for the same object, so unknown fields survive and a minimum of 0 passes as a
  // number.
  expect(normalizeInventorySyncPayload(later)).toBe(later);
});

// Each row spoils one thing in a payload that would otherwise pass.
test.each([
  ['a list', [payload]],
  ['another record', { ...payload, id: 'inventory:v2' }],
  ['a version as text', { ...payload, schemaVersion: '1' }],
  ['no time', { ...payload, updatedAt: undefined }],
  ['no settings', { ...payload, settings: null }],
  ['no work orders', { ...payload, workOrders: undefined }],
  ['a minimum as text', { ...payload, settings: { ...payload.settings, minimumGlassRemnantWidthCm: '20' } }],
])('%s is no payload', (_, value) => {
  expect(normalizeInventorySyncPayload(value)).toBeNull();
});
