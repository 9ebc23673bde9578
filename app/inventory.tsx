/*
 * Shows the materials of the inventory and the modals that work on them. Both get the same hook
 * result, and with it the record that LoadedPage passes on.
 */
import { InventoryModals } from '@/components/inventory/inventory-modals';
import { MaterialList } from '@/components/inventory/material-list';
import { useInventory } from '@/components/inventory/use-inventory';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { LoadedPage } from '@/components/ui/loaded-page';
import { uiText } from '@/lib/localization/ui-text';

export default function InventoryScreen() {
  useTextsFollowLanguage();
  const inventory = useInventory();
  // Use the record given to this function: it is the one that LoadedPage has ready.
  return (
    <LoadedPage title={uiText('Inventario')} loadingText={uiText('Preparando catálogo del negocio…')} {...inventory}>
      {(record) => (
        <>
          <MaterialList record={record} inventory={inventory} />
          <InventoryModals record={record} inventory={inventory} />
        </>
      )}
    </LoadedPage>
  );
}
