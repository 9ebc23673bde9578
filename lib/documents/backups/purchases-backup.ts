/*
 * Lists the purchases by their last update, with the supplier's name, the materials received so
 * far and the amount. Unlike the listings of movements, it gives newestFirst no limit.
 */
import { purchaseDebt } from '@/lib/finance/ledger';
import type { PurchaseOrder } from '@/lib/inventory/purchase-types';
import type { InventoryState } from '@/lib/inventory/types';
import { formatAmount } from '@/lib/localization/format-amount';
import { joined } from '@/lib/records/joined';
import { newestFirst } from '@/lib/records/newest-first';
import type { BackupDocument } from '../types';
import { formatDate, NO_VALUE, statusLabel } from './backup-cells';
import { backupSection } from './backup-section';

export function buildPurchasesBackupDocument({ purchases, suppliers }: InventoryState): BackupDocument {
  // Purchases hold just the supplier's id; the map spares a search through the suppliers for each
  // row.
  const supplierNames = new Map(suppliers.map(({ id, name }) => [id, name]));
  return {
    title: 'Respaldo de compras',
    subtitle: 'Solicitudes, órdenes y recepciones de materiales',
    sections: [
      backupSection({
        title: 'Compras registradas',
        entries: newestFirst(purchases, ({ updatedAt }) => updatedAt),
        columns: {
          Fecha: ({ updatedAt }) => formatDate(updatedAt),
          // Covers a supplier that is no longer in the list as well as one whose name is empty.
          Proveedor: ({ supplierId }) => supplierNames.get(supplierId) || 'Proveedor no disponible',
          Estado: ({ status }) => statusLabel(status),
          Materiales: ({ lines }) => joined(lines.map(orderedMaterial)),
          // An amount of null means that it isn't known yet, so it is compared with null: a plain
          // truth test would also print a total of 0 as "Por definir". An empty currency is handed
          // on as undefined, as if none had been given.
          Importe: (purchase) => {
            const total = purchaseDebt(purchase);
            return total === null ? 'Por definir' : formatAmount(total, purchase.currency || undefined);
          },
          Notas: ({ note }) => note || NO_VALUE,
        },
        emptyMessage: 'Aún no hay compras registradas.',
      }),
    ],
  };
}

/** "Riel 3" blanco (2/5)": received of ordered. */
const orderedMaterial = ({ description, receivedQuantity, quantity }: PurchaseOrder['lines'][number]): string =>
  `${description} (${receivedQuantity}/${quantity})`;
