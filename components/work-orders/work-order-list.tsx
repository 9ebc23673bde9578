import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { BannerCard } from '@/components/ui/banner-card';
import { EmptyState } from '@/components/ui/empty-state';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { useSteadyCard } from '@/components/ui/use-steady-card';
import { buildWorkOrdersBackupDocument } from '@/lib/documents/backups/work-orders-backup';
import type { InventoryState, WorkOrder } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import type { WorkOrders } from './use-work-orders';
import { WorkOrderCard } from './work-order-card';

interface WorkOrderListProps {
  record: InventoryState;
  workOrders: WorkOrders;
}

/** All orders that aren't cancelled, the last changed first. */
export function WorkOrderList({ record, workOrders }: WorkOrderListProps) {
  const { bottom } = useSafeAreaInsets();
  const { orders, expandedId, startingId } = workOrders;
  const steady = useSteadyCard<WorkOrder>(workOrders.toggle);
  return (
    <FlatList
      ref={steady.list}
      onScroll={steady.onScroll}
      data={orders}
      keyExtractor={({ id }) => id}
      extraData={[record, expandedId, startingId]}
      renderItem={({ item }) => (
        <WorkOrderCard
          order={item}
          record={record}
          expanded={item.id === expandedId}
          onToggle={steady.press}
          workOrders={workOrders}
        />
      )}
      ListHeaderComponent={
        <View ref={steady.listHead} className="gap-3">
          <BannerCard
            icon="assignment"
            title={uiText('Taller organizado')}
            text={uiText('Una cotización aprobada crea su orden y reserva material sin descontarlo.')}
            count={orders.length}
            countLabel={uiText('ÓRDENES')}
          />
          <OperationalBackupButton
            document={() => buildWorkOrdersBackupDocument(record)}
            fileLabel="Ordenes_de_Trabajo"
            subtitle={uiText('Órdenes, responsables, materiales y faltantes')}
          />
        </View>
      }
      ListEmptyComponent={
        <EmptyState
          icon="assignment-turned-in"
          title={uiText('Sin órdenes activas')}
          text={uiText('Aparecerán cuando una cotización cambie a Aprobada.')}
        />
      }
      contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
      {...keyboardScrolling}
    />
  );
}
