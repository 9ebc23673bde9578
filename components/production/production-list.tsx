/*
 * Lays out the production screen's list: a banner, three figures and a backup button above one
 * card per order. The orders arrive already sorted and filtered from the production state, while
 * the material names, the waste figure and the backup are drawn from the whole record. Each card
 * gets the same production object, so its buttons act on the one state the screen holds.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { BannerCard } from '@/components/ui/banner-card';
import { CardList } from '@/components/ui/card-list';
import { EmptyState } from '@/components/ui/empty-state';
import { FigureTile } from '@/components/ui/figure-tile';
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
  const { orders } = production;
  // Rebuilt only when the items change: a booking that leaves the items array as it was keeps the
  // same lookup.
  const nameOf = useMemo(() => materialNames(record.items), [record.items]);
  return (
    <CardList
      entries={orders}
      renderCard={(order, card) => (
        <ProductionCard order={order} record={record} nameOf={nameOf} production={production} {...card} />
      )}
      empty={
        <EmptyState
          icon="precision-manufacturing"
          title={uiText('Sin trabajos en producción')}
          text={uiText('Inicia una orden desde Órdenes de trabajo para descontar el material planificado.')}
        />
      }
    >
      <BannerCard
        icon="precision-manufacturing"
        title={uiText('Control del taller')}
        text={uiText('Consumo real, faltantes, retazos y desperdicio vinculados a cada orden.')}
      />
      <Figures record={record} orders={orders} />
      <OperationalBackupButton
        document={() => buildProductionBackupDocument(record)}
        fileLabel="Produccion"
        subtitle={uiText('Consumos, retazos y desperdicio del taller')}
      />
    </CardList>
  );
}

function Figures({ record, orders }: { record: InventoryState; orders: readonly WorkOrder[] }) {
  const inks = useWorkInks();
  // Counts among the listed orders only. One in production and two completed give 1 and 2, and an
  // empty list gives 0 for both.
  const count = (wanted: WorkOrder['status']) => orders.filter(({ status }) => status === wanted).length;
  // Counts waste movements, not amounts: two movements that waste 3 and 5 units show as 2. It runs
  // over the whole record, so the figure isn't limited to the orders listed below it.
  const waste = record.movements.filter(({ type }) => type === 'waste').length;
  return (
    <View className="flex-row gap-2">
      <FigureTile value={`${count('in_production')}`} label={uiText('EN PROCESO')} color={inks.underWay} />
      <FigureTile value={`${count('completed')}`} label={uiText('TERMINADAS')} color={inks.done} />
      <FigureTile value={`${waste}`} label={uiText('MOV. DESPERDICIO')} color={inks.alert} />
    </View>
  );
}
