/*
 * Lists the orders as cards under a banner with their count and a button for a backup document.
 * The orders come filtered and sorted from the workOrders object, while the record supplies the
 * materials and their names. Each card gets the same record, name lookup and workOrders, and from
 * the list its own state of being open.
 */
import { useMemo } from 'react';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { BannerCard } from '@/components/ui/banner-card';
import { CardList } from '@/components/ui/card-list';
import { EmptyState } from '@/components/ui/empty-state';
import { buildWorkOrdersBackupDocument } from '@/lib/documents/backups/work-orders-backup';
import { materialNames } from '@/lib/inventory/material-name';
import type { InventoryState } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import type { WorkOrders } from './use-work-orders';
import { WorkOrderCard } from './work-order-card';

interface WorkOrderListProps {
  /**
   * Must be loaded already: names, cards and backup all read from it without asking.
   */
  record: InventoryState;
  workOrders: WorkOrders;
}

/** All orders that aren't cancelled, the last changed first. */
export function WorkOrderList({ record, workOrders }: WorkOrderListProps) {
  // The backup uses the same needsOf as the cards, so that the paper and the screen name the same
  // shortages.
  const { orders, needsOf } = workOrders;
  // Built anew only when the items change, and shared by all cards.
  const nameOf = useMemo(() => materialNames(record.items), [record.items]);
  return (
    <CardList
      entries={orders}
      renderCard={(order, card) => (
        <WorkOrderCard order={order} record={record} nameOf={nameOf} workOrders={workOrders} {...card} />
      )}
      empty={
        <EmptyState
          icon="assignment-turned-in"
          title={uiText('Sin órdenes activas')}
          text={uiText('Aparecerán cuando una cotización cambie a Aprobada.')}
        />
      }
    >
      <BannerCard
        icon="assignment"
        title={uiText('Taller organizado')}
        text={uiText('Una cotización aprobada crea su orden y reserva material sin descontarlo.')}
        count={orders.length}
        countLabel={uiText('ÓRDENES')}
      />
      <OperationalBackupButton
        document={() => buildWorkOrdersBackupDocument(record, needsOf)}
        fileLabel="Ordenes_de_Trabajo"
        subtitle={uiText('Órdenes, responsables, materiales y faltantes')}
      />
    </CardList>
  );
}
