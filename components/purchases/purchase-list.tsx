import { router } from 'expo-router';
import type { Ref } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { BannerCard } from '@/components/ui/banner-card';
import { Button } from '@/components/ui/button';
import { EmptyState } from '@/components/ui/empty-state';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { useSteadyCard } from '@/components/ui/use-steady-card';
import { WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import { buildPurchasesBackupDocument } from '@/lib/documents/backups/purchases-backup';
import type { InventoryState } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import type { PurchaseOrder } from '@/lib/purchases/types';
import { PurchaseCard } from './purchase-card';
import type { Purchases } from './use-purchases';

interface PurchaseListProps {
  record: InventoryState;
  purchases: Purchases;
}

/** The orders, the last changed first, under how much is missing. */
export function PurchaseList({ record, purchases: shown }: PurchaseListProps) {
  const { bottom } = useSafeAreaInsets();
  const { purchases, expandedId, candidates } = shown;
  const steady = useSteadyCard<PurchaseOrder>(shown.toggle);
  const nameOf = (supplierId: string) => record.suppliers.find(({ id }) => id === supplierId)?.name;
  return (
    <FlatList
      ref={steady.list}
      onScroll={steady.onScroll}
      data={purchases}
      keyExtractor={({ id }) => id}
      extraData={[expandedId, record]}
      renderItem={({ item }) => (
        <PurchaseCard
          purchase={item}
          supplierName={nameOf(item.supplierId) ?? uiText('Proveedor eliminado')}
          expanded={item.id === expandedId}
          onToggle={steady.press}
          purchases={shown}
        />
      )}
      ListHeaderComponent={<ListHead ref={steady.listHead} record={record} purchases={shown} />}
      ListEmptyComponent={
        <EmptyState
          icon="shopping-bag"
          title={uiText('Sin compras registradas')}
          text={
            candidates.length > 0
              ? uiText('Hay faltantes disponibles para crear una compra.')
              : uiText('Las compras aparecerán cuando existan faltantes confirmados.')
          }
        />
      }
      contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
      {...keyboardScrolling}
    />
  );
}

function ListHead({ ref, record, purchases }: PurchaseListProps & { ref: Ref<View> }) {
  const missing = purchases.candidates.length;
  return (
    <View ref={ref} className="gap-3">
      <BannerCard
        icon="shopping-bag"
        title={uiText('Abastecimiento conectado')}
        text={uiText('Agrupa faltantes, recibe parcialmente y conserva cada entrada y consumo.')}
        count={missing}
        countLabel={uiText('FALTANTES')}
      />
      <View className="flex-row gap-3">
        <Button
          kind="secondary"
          icon="local-shipping"
          className="flex-1"
          label={uiText('Proveedores')}
          onPress={() => router.push('/suppliers')}
        />
        <Button
          icon="add-shopping-cart"
          fill={WORK_BUTTON_FILL}
          className="flex-1"
          label={uiText('Nueva compra')}
          disabled={missing === 0}
          onPress={purchases.beginOrder}
        />
      </View>
      <OperationalBackupButton
        document={() => buildPurchasesBackupDocument(record)}
        fileLabel="Compras"
        subtitle={uiText('Solicitudes, órdenes y recepciones')}
      />
    </View>
  );
}
