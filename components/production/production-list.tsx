import { useMemo, type Ref } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { BannerCard } from '@/components/ui/banner-card';
import { EmptyState } from '@/components/ui/empty-state';
import { FigureTile } from '@/components/ui/figure-tile';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { useSteadyCard } from '@/components/ui/use-steady-card';
import { useWorkInks } from '@/components/ui/work-colors';
import { buildProductionBackupDocument } from '@/lib/documents/backups/production-backup';
import { materialNames } from '@/lib/inventory/material-name';
import type { InventoryState, WorkOrder } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { ProductionCard } from './production-card';
import type { Production } from './use-production';

interface ProductionListProps {
  record: InventoryState;
  production: Production;
}

export function ProductionList({ record, production }: ProductionListProps) {
  const { bottom } = useSafeAreaInsets();
  const { orders, expandedId } = production;
  const steady = useSteadyCard<WorkOrder>(production.toggle);
  const nameOf = useMemo(() => materialNames(record.items), [record.items]);
  return (
    <FlatList
      ref={steady.list}
      onScroll={steady.onScroll}
      data={orders}
      keyExtractor={({ id }) => id}
      extraData={[record, expandedId]}
      renderItem={({ item }) => (
        <ProductionCard
          order={item}
          record={record}
          nameOf={nameOf}
          expanded={item.id === expandedId}
          onToggle={steady.press}
          production={production}
        />
      )}
      ListHeaderComponent={<ListHead ref={steady.listHead} record={record} orders={orders} />}
      ListEmptyComponent={
        <EmptyState
          icon="precision-manufacturing"
          title={uiText('Sin trabajos en producción')}
          text={uiText('Inicia una orden desde Órdenes de trabajo para descontar el material planificado.')}
        />
      }
      contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
      {...keyboardScrolling}
    />
  );
}

interface ListHeadProps {
  ref: Ref<View>;
  record: InventoryState;
  orders: readonly WorkOrder[];
}

function ListHead({ ref, record, orders }: ListHeadProps) {
  const inks = useWorkInks();
  const count = (wanted: WorkOrder['status']) => orders.filter(({ status }) => status === wanted).length;
  const waste = record.movements.filter(({ type }) => type === 'waste').length;
  return (
    <View ref={ref} className="gap-3">
      <BannerCard
        icon="precision-manufacturing"
        title={uiText('Control del taller')}
        text={uiText('Consumo real, faltantes, retazos y desperdicio vinculados a cada orden.')}
      />
      <View className="flex-row gap-2">
        <FigureTile value={`${count('in_production')}`} label={uiText('EN PROCESO')} color={inks.underWay} />
        <FigureTile value={`${count('completed')}`} label={uiText('TERMINADAS')} color={inks.done} />
        <FigureTile value={`${waste}`} label={uiText('MOV. DESPERDICIO')} color={inks.alert} />
      </View>
      <OperationalBackupButton
        document={() => buildProductionBackupDocument(record)}
        fileLabel="Produccion"
        subtitle={uiText('Consumos, retazos y desperdicio del taller')}
      />
    </View>
  );
}
