import { createEmptyInventoryState } from './empty-state';
import type { InventoryItem, InventoryState } from './types';

const NEVER_CHANGED = '1970-01-01T00:00:00.000Z';

/** The operations record with the catalog's materials in it. None is kept yet. */
export async function loadInventoryState(_catalog: InventoryItem[]): Promise<InventoryState> {
  return createEmptyInventoryState(NEVER_CHANGED);
}

/** The one way to change the operations record. No record is kept yet: the change is not run and nothing is stored. */
export async function updateInventoryState(
  _catalog: InventoryItem[],
  _updater: (state: InventoryState) => InventoryState,
): Promise<InventoryState> {
  return createEmptyInventoryState(NEVER_CHANGED);
}
