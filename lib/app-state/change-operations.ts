import { loadHistory } from '@/lib/history/history-store';
import { buildStandardMaterialCatalog } from '@/lib/inventory/catalog';
import { shareFreeStock } from '@/lib/inventory/reservations/share-free-stock';
import { updateInventoryState } from '@/lib/inventory/store';
import type { InventoryState } from '@/lib/inventory/types';
import { jobsThatAreOver, type IsOver } from '@/lib/quote/finished-quotations';
import type { AppSettings } from '@/lib/settings/types';

/** Changes nothing in place, as an `InventoryUpdater`. What is held for a job that is over has been used. */
export type OperationsChange = (operations: InventoryState, isOver: IsOver) => InventoryState;

/**
 * Changes the operations record as every screen does it: with the materials of the settings, and so that no order goes
 * on lacking what lies free. Rejects with the change's own error, and when it isn't stored.
 */
export async function changeOperations(settings: AppSettings, change: OperationsChange): Promise<InventoryState> {
  // As stored at this moment: a job may be over since a screen has loaded the history.
  const isOver = jobsThatAreOver(await loadHistory());
  return updateInventoryState(buildStandardMaterialCatalog(settings), (operations) =>
    shareFreeStock(operations, change(operations, isOver), isOver),
  );
}
