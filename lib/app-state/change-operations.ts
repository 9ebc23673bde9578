import { loadHistory } from '@/lib/history/history-store';
import { buildStandardMaterialCatalog } from '@/lib/inventory/catalog';
import { shareFreeStock } from '@/lib/inventory/reservations/share-free-stock';
import { updateInventoryState } from '@/lib/inventory/store';
import type { InventoryState } from '@/lib/inventory/types';
import { finishedQuotationIds, jobsThatAreOver } from '@/lib/quote/finished-quotations';
import type { AppSettings } from '@/lib/settings/types';

/**
 * Changes nothing in place, as an `InventoryUpdater`. Also hears which quotations' jobs are over: what is held for them has
 * been used.
 */
export type OperationsChange = (operations: InventoryState, finishedQuotations: ReadonlySet<string>) => InventoryState;

/**
 * Changes the operations record as every screen does it: with the materials of the settings, and so that no order goes
 * on lacking what lies free. Rejects with the change's own error, and when it isn't stored.
 */
export async function changeOperations(settings: AppSettings, change: OperationsChange): Promise<InventoryState> {
  // As stored at this moment: a job may be over since a screen has loaded the history.
  const history = await loadHistory();
  const finished = finishedQuotationIds(history);
  return updateInventoryState(buildStandardMaterialCatalog(settings), (operations) =>
    shareFreeStock(operations, change(operations, finished), jobsThatAreOver(history)),
  );
}
