import { useMemo } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { BannerCard } from '@/components/ui/banner-card';
import { Button } from '@/components/ui/button';
import { EmptyState } from '@/components/ui/empty-state';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { useSteadyCard } from '@/components/ui/use-steady-card';
import { WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import { buildSuppliersBackupDocument } from '@/lib/documents/backups/suppliers-backup';
import type { InventoryState } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import type { InventorySupplier } from '@/lib/purchases/types';
import { SupplierCard } from './supplier-card';
import type { Suppliers } from './use-suppliers';

interface SupplierListProps {
  record: InventoryState;
  suppliers: Suppliers;
}

/** The directory: active suppliers first, by name. */
export function SupplierList({ record, suppliers: shown }: SupplierListProps) {
  const { bottom } = useSafeAreaInsets();
  const { suppliers, expandedId } = shown;
  const steady = useSteadyCard<InventorySupplier>(shown.toggle);
  const items = useMemo(() => new Map(record.items.map((item) => [item.id, item])), [record.items]);
  return (
    <FlatList
      ref={steady.list}
      onScroll={steady.onScroll}
      data={suppliers}
      keyExtractor={({ id }) => id}
      extraData={[expandedId, items]}
      renderItem={({ item }) => (
        <SupplierCard
          supplier={item}
          items={items}
          expanded={item.id === expandedId}
          onToggle={steady.press}
          suppliers={shown}
        />
      )}
      ListHeaderComponent={
        <View ref={steady.listHead} className="gap-3">
          <BannerCard
            icon="local-shipping"
            title={uiText('Directorio de proveedores')}
            text={uiText('Cada material se vincula explícitamente; precios y condiciones nunca se inventan.')}
          />
          <Button
            icon="add"
            fill={WORK_BUTTON_FILL}
            label={uiText('Agregar proveedor')}
            onPress={() => shown.edit('new')}
          />
          <OperationalBackupButton
            document={() => buildSuppliersBackupDocument(suppliers, record.items)}
            fileLabel="Proveedores"
            subtitle={uiText('Directorio, contactos y materiales vinculados')}
          />
        </View>
      }
      ListEmptyComponent={
        <EmptyState
          icon="local-shipping"
          title={uiText('Sin proveedores')}
          text={uiText('Agrega el primer proveedor y vincula los materiales que realmente suministra.')}
        />
      }
      contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
      {...keyboardScrolling}
    />
  );
}
