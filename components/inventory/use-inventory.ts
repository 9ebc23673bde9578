/*
 * Joins the stored stock from useOperations with the workshop's own profiles and keeps the view
 * state beside them: filter, unfolded row, material being stocked and open dialog. Two memos
 * derive the filtered materials and the lots by material, so typing in the search doesn't group
 * the lots again. While the record is null, both work on empty input.
 */
import { useCallback, useMemo, useState } from 'react';
import { useOperations } from '@/components/providers/use-operations';
import { activeLotsByMaterial } from '@/lib/inventory/lots';
import { filterMaterials, type MaterialFilter } from '@/lib/inventory/material-filter';
import type { InventoryLot } from '@/lib/inventory/types';
import { useCustomProfiles } from './use-custom-profiles';

const EVERYTHING: MaterialFilter = { searchText: '', category: 'all' };
/**
 * One shared array, so lotsOf gives the same list at every render for a material without active
 * lots.
 */
const NO_LOTS: readonly InventoryLot[] = [];

/** The stock as the screen lists it, and which of its dialogs is open. */
export function useInventory() {
  const { record, loadFailed, reload, change } = useOperations();
  const customProfiles = useCustomProfiles(record);
  const [filter, setFilter] = useState(EVERYTHING);
  const [expandedId, setExpandedId] = useState<string | null>(null);
  // Kept as an id: stockedItem is looked up in the current items and turns null once the material
  // is gone.
  const [stockedId, setStockedId] = useState<string | null>(null);
  const [dialog, setDialog] = useState<'material' | 'links' | null>(null);

  const items = record?.items;
  const lots = record?.lots;
  const lotsByMaterial = useMemo(() => activeLotsByMaterial(lots ?? NO_LOTS), [lots]);

  return {
    record,
    loadFailed,
    reload,
    change,
    customProfiles,
    materials: useMemo(() => filterMaterials(items ?? [], filter), [items, filter]),
    /** What is in stock of a material; the same list until the stock changes. */
    lotsOf: (materialId: string) => lotsByMaterial.get(materialId) ?? NO_LOTS,
    filter,
    changeFilter: (part: Partial<MaterialFilter>) => setFilter((current) => ({ ...current, ...part })),
    expandedId,
    toggle: useCallback((id: string) => setExpandedId((open) => (open === id ? null : id)), []),
    /** The material whose stock is being entered. */
    stockedItem: items?.find(({ id }) => id === stockedId) ?? null,
    enterStock: setStockedId,
    dialog,
    openDialog: setDialog,
    // Clears both, since either state can be the one that holds a dialog open.
    closeDialog: () => {
      setStockedId(null);
      setDialog(null);
    },
  };
}

export type Inventory = ReturnType<typeof useInventory>;
