/*
 * Lists the suppliers with their contact data and the materials they offer. Offers refer to
 * materials by id, which is why the items are needed too: offerText looks the name up and adds the
 * price.
 */
import { materialNames } from '@/lib/inventory/material-name';
import type { InventorySupplier, SupplierMaterialOffer } from '@/lib/inventory/purchase-types';
import type { InventoryItem } from '@/lib/inventory/types';
import { formatAmount } from '@/lib/localization/format-amount';
import { joined } from '@/lib/records/joined';
import type { BackupDocument } from '../types';
import { NO_VALUE } from './backup-cells';
import { backupSection } from './backup-section';

export function buildSuppliersBackupDocument(
  suppliers: readonly InventorySupplier[],
  items: readonly InventoryItem[],
): BackupDocument {
  const nameOf = materialNames(items);
  // A price of null leaves the material's name alone, without parentheses. A price of 0 is still a
  // price and gets printed.
  const offerText = ({ materialId, unitPrice, currency }: SupplierMaterialOffer) =>
    unitPrice === null
      ? nameOf(materialId)
      : `${nameOf(materialId)} (${formatAmount(unitPrice, currency || undefined)})`;
  return {
    title: 'Respaldo de proveedores',
    subtitle: 'Directorio y materiales ofrecidos registrados localmente',
    sections: [
      backupSection({
        title: 'Proveedores registrados',
        entries: suppliers,
        columns: {
          Proveedor: ({ name }) => name,
          Contacto: ({ contactName, phone, email }) => joined([contactName, phone, email]) || 'Sin contacto',
          // Inactive suppliers stay in the table and are marked as such, whereas inactive offers
          // are dropped from the next column.
          Estado: ({ active }) => (active ? 'Activo' : 'Inactivo'),
          'Materiales ofrecidos': ({ offers }) =>
            joined(offers.filter(({ active }) => active).map(offerText)) || 'Sin materiales vinculados',
          // The address has no column of its own, so it precedes the note here.
          Notas: ({ address, note }) => joined([address, note]) || NO_VALUE,
        },
        emptyMessage: 'Aún no hay proveedores registrados.',
      }),
    ],
  };
}
