/*
 * Puts the entry sheets over the inventory list and turns each entry into a change of the stock: a
 * lot for a material, a new material, or a link for one of the workshop's own profiles. Each save
 * gives `change` a function that works out the next state, and makes its ids and times when that
 * function runs. The first two sheets are mounted only while they are in use; the one for links
 * stays mounted and hides through `visible`.
 */
import { addManualCatalogItem, createManualInventoryItem } from '@/lib/inventory/catalog-items';
import { entityId } from '@/lib/inventory/entity-id';
import { addInventoryLot } from '@/lib/inventory/lots';
import { linkOwnMaterial, setInventoryMaterialLink } from '@/lib/inventory/material-links';
import { parsePositive } from '@/lib/inventory/positive-number';
import type { EnteredStock } from '@/lib/inventory/stock-entry';
import type { InventoryState } from '@/lib/inventory/types';
import { isoNow } from '@/lib/records/iso-now';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import { CustomLinksModal } from './custom-links-modal';
import { ManualMaterialModal, type MaterialEntry } from './manual-material-modal';
import { StockModal } from './stock-modal';
import type { Inventory } from './use-inventory';

interface InventoryModalsProps {
  record: InventoryState;
  inventory: Inventory;
}

/** What can be entered over the list, and what each entry does to the stock. */
export function InventoryModals({ record, inventory }: InventoryModalsProps) {
  // `stockedItem` alone opens the stock sheet and also supplies the id for the new lot; `dialog`
  // decides on the other two.
  const { change, stockedItem, dialog, closeDialog } = inventory;
  return (
    <>
      {stockedItem ? (
        <StockModal
          item={stockedItem}
          onClose={closeDialog}
          onSave={(stock) => change((state) => withStock(state, stockedItem.id, stock))}
        />
      ) : null}
      {dialog === 'material' ? (
        <ManualMaterialModal onClose={closeDialog} onSave={(entry) => change((state) => withMaterial(state, entry))} />
      ) : null}
      <CustomLinksModal
        visible={dialog === 'links'}
        record={record}
        customProfiles={inventory.customProfiles}
        onClose={closeDialog}
        onCreate={(profile) =>
          change((state, isOver) => linkOwnMaterial(state, profile, isoNow(), entityId('link'), isOver))
        }
        onLink={({ source }, materialId) =>
          change((state, isOver) =>
            setInventoryMaterialLink(state, source, materialId, isoNow(), entityId('link'), isOver),
          )
        }
      />
    </>
  );
}

function withStock(state: InventoryState, materialId: string, stock: EnteredStock): InventoryState {
  // Read once, so that a new lot starts with `createdAt` equal to `updatedAt`.
  const now = isoNow();
  // The opening balance is the first movement of the whole inventory, not of each material: with
  // no movements the type is 'opening_balance', and after a single one for another material it is
  // 'entry'.
  return addInventoryLot(state, {
    lot: { id: entityId('lot'), materialId, ...stock, createdAt: now, updatedAt: now },
    movementId: entityId('movement'),
    movementType: state.movements.length === 0 ? 'opening_balance' : 'entry',
  });
}

function withMaterial(state: InventoryState, entry: MaterialEntry): InventoryState {
  const { name, category, trackingMode, usualLength } = entry;
  // Only materials tracked in linear lots have a usual length. When `parsePositive` gives no
  // usable number, `||` falls back to `STANDARD_BAR`; with 'units' the length is undefined,
  // whatever was entered.
  const length = trackingMode === 'linear_lots' ? parsePositive(usualLength) || STANDARD_BAR : undefined;
  return addManualCatalogItem(
    state,
    createManualInventoryItem(entityId('manual'), name, category, trackingMode, length),
  );
}
