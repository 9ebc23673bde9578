import type { SyncChange, SyncOperation } from './types';

/** Queues a saved change for the server. Null while the device works on its own, as it always does so far. */
export async function enqueueSyncOperation(_change: SyncChange): Promise<SyncOperation | null> {
  return null;
}
