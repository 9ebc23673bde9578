import type { InventoryState } from './types';

export function createEmptyInventoryState(updatedAt: string): InventoryState {
  return {
    schemaVersion: 1,
    updatedAt,
    settings: {
      minimumAluminumRemnantCm: 30,
      minimumGlassRemnantWidthCm: 20,
      minimumGlassRemnantHeightCm: 20,
    },
    items: [],
    links: [],
    lots: [],
    reservations: [],
    movements: [],
    workOrders: [],
    suppliers: [],
    purchases: [],
    installations: [],
    financeTransactions: [],
  };
}
