import { KeyboardAvoidingView } from 'react-native';
import { InventoryModals } from '@/components/inventory/inventory-modals';
import { MaterialList } from '@/components/inventory/material-list';
import { useInventory } from '@/components/inventory/use-inventory';
import { useLocalization } from '@/components/providers/localization-provider';
import { LoadFailure } from '@/components/ui/load-failure';
import { LoadingState } from '@/components/ui/loading-state';
import { ScreenContainer } from '@/components/ui/screen-container';
import { ScreenHeader } from '@/components/ui/screen-header';
import { uiText } from '@/lib/localization/ui-text';

export default function InventoryScreen() {
  useLocalization();
  const inventory = useInventory();
  const { record, loadFailed, reload } = inventory;
  return (
    <KeyboardAvoidingView behavior="padding" className="flex-1">
      <ScreenContainer>
        <ScreenHeader title={uiText('Inventario')} />
        {record ? (
          <>
            <MaterialList record={record} inventory={inventory} />
            <InventoryModals record={record} inventory={inventory} />
          </>
        ) : loadFailed ? (
          <LoadFailure onRetry={reload} />
        ) : (
          <LoadingState text={uiText('Preparando catálogo del negocio…')} />
        )}
      </ScreenContainer>
    </KeyboardAvoidingView>
  );
}
