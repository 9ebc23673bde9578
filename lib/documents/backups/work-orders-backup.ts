import type { InventoryState } from '@/lib/inventory/types';
import { lacksMaterial } from '@/lib/inventory/work-orders/order-material';
import type { BackupDocument } from '../types';
import { statusLabel } from './backup-cells';
import { backupSection } from './backup-section';

export function buildWorkOrdersBackupDocument({ workOrders, reservations }: InventoryState): BackupDocument {
  const lacking = new Set(reservations.filter(lacksMaterial).map(({ id }) => id));
  return {
    title: 'Respaldo de órdenes de trabajo',
    subtitle: 'Órdenes, responsables, materiales y faltantes',
    sections: [
      backupSection({
        title: 'Órdenes registradas',
        entries: workOrders,
        columns: {
          Orden: ({ id }) => shortOrderId(id),
          Cliente: ({ clientName }) => clientName,
          Estado: ({ status }) => statusLabel(status),
          Responsable: ({ responsible }) => responsible || 'Sin asignar',
          Materiales: ({ requirements }) => requirements.length,
          Faltantes: ({ reservationIds }) => {
            const count = reservationIds.filter((id) => lacking.has(id)).length;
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
