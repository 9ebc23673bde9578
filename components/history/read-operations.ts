import { hasStartedOperation } from '@/lib/history/started-operation';
import { buildStandardMaterialCatalog } from '@/lib/inventory/catalog';
import { loadInventoryState } from '@/lib/inventory/store';
import type { InventoryState } from '@/lib/inventory/types';
import type { Quotation } from '@/lib/quote/quotation';
import type { AppSettings } from '@/lib/settings/types';

/** The work orders and payments that rest on saved quotations; null when they can't be read. */
export async function readOperations(settings: AppSettings): Promise<InventoryState | null> {
  try {
    return await loadInventoryState(buildStandardMaterialCatalog(settings));
  } catch (error) {
    console.error('Could not read the work orders and payments:', error);
    return null;
  }
}

/** A quotation that can't be told from one in production is treated as such. */
export async function isInOperation(quotation: Quotation, settings: AppSettings): Promise<boolean> {
  const operations = await readOperations(settings);
  return !operations || hasStartedOperation(quotation, operations);
}
