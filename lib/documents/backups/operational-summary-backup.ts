/*
 * Condenses the inventory state and the quotations into two tables: one row per area with a count
 * and its situation, and the balances by currency. The first table is written out as literal
 * columns and rows instead of going through backupSection, because each row describes a different
 * list. The second is the one the finance backup uses, so both documents agree for the same
 * transactions.
 */
import { hasEnded } from '@/lib/inventory/installations';
import type { InventoryState } from '@/lib/inventory/types';
import type { Quotation } from '@/lib/quote/quotation';
import type { BackupDocument } from '../types';
import { balancesSection } from './finances-backup';

/** Every area of the workshop in one line. */
export function buildOperationalSummaryBackupDocument(
  operations: InventoryState,
  quotations: readonly Quotation[],
): BackupDocument {
  const { items, lots, workOrders, purchases, installations, suppliers, financeTransactions } = operations;
  const count = <Entry>(entries: readonly Entry[], counts: (entry: Entry) => boolean) => entries.filter(counts).length;
  // A quotation saved without a status counts as pending, because the default applies when the
  // field is undefined.
  const pendingQuotations = count(quotations, ({ status = 'pendiente' }) => status === 'pendiente');
  // A lot that has been used up to zero may remain in the list, but isn't counted.
  const stockedLots = count(lots, ({ quantity }) => quantity > 0);
  // Active orders are named one by one, so a new status stays out of this figure until it is added
  // here.
  const activeOrders = count(workOrders, ({ status }) => status === 'ready' || status === 'in_production');
  // Here it is the other way round: whatever is neither received nor cancelled counts as open, a
  // new status included.
  const openPurchases = count(purchases, ({ status }) => status !== 'received' && status !== 'cancelled');
  const openInstallations = count(installations, (each) => !hasEnded(each));
  const activeSuppliers = count(suppliers, ({ active }) => active);
  return {
    title: 'Respaldo operativo consolidado',
    subtitle: 'Resumen de cotizaciones, taller, inventario, compras, instalación y finanzas',
    sections: [
      {
        title: 'Indicadores del negocio',
        columns: ['Área', 'Registros', 'Situación'],
        rows: [
          ['Cotizaciones', quotations.length, `${pendingQuotations} pendientes`],
          ['Inventario', count(items, ({ active }) => active), `${stockedLots} lotes con existencia`],
          ['Órdenes de trabajo', workOrders.length, `${activeOrders} activas`],
          ['Compras', purchases.length, `${openPurchases} pendientes`],
          ['Instalaciones', installations.length, `${openInstallations} activas`],
          ['Proveedores', suppliers.length, `${activeSuppliers} activos`],
        ],
      },
      balancesSection(financeTransactions),
    ],
  };
}
