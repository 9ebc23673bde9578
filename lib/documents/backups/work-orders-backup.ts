import type { InventoryReservation, InventoryState, WorkOrder } from '@/lib/inventory/types';
import { openNeeds } from '@/lib/inventory/work-orders/order-material';
import type { BackupDocument } from '../types';
import { statusLabel } from './backup-cells';
import { backupSection } from './backup-section';

/** Only the history knows which jobs are over, and so lack nothing more: a screen hands over what it shows. */
export function buildWorkOrdersBackupDocument(
  record: InventoryState,
  needsOf: (order: WorkOrder) => readonly InventoryReservation[] = (order) => openNeeds(record, order, () => false),
): BackupDocument {
  return {
    title: 'Respaldo de órdenes de trabajo',
    subtitle: 'Órdenes, responsables, materiales y faltantes',
    sections: [
      backupSection({
        title: 'Órdenes registradas',
        entries: record.workOrders,
        columns: {
          Orden: ({ id }) => shortOrderId(id),
          Cliente: ({ clientName }) => clientName,
          Estado: ({ status }) => statusLabel(status),
          Responsable: ({ responsible }) => responsible || 'Sin asignar',
          Materiales: ({ requirements }) => requirements.length,
          Faltantes: (order) => {
            const count = needsOf(order).length;
            return count > 0 ? `${count} pendiente(s)` : 'Sin faltantes';
          },
        },
        emptyMessage: 'Aún no hay órdenes de trabajo registradas.',
      }),
    ],
  };
}

/** The end of the long id is enough to tell orders apart. */
export const shortOrderId = (id: string): string => id.replace(/^work-order:/, '').slice(-10);
