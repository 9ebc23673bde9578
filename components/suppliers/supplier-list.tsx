/*
 * Lists the suppliers as cards below a banner, a button for adding one and a backup button. The
 * suppliers and their actions come from the suppliers hook, the materials from the inventory
 * record, and both meet in the cards and in the backup.
 */
import { useMemo } from 'react';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { BannerCard } from '@/components/ui/banner-card';
import { Button } from '@/components/ui/button';
import { CardList } from '@/components/ui/card-list';
import { EmptyState } from '@/components/ui/empty-state';
import { WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import { buildSuppliersBackupDocument } from '@/lib/documents/backups/suppliers-backup';
import type { InventoryState } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { SupplierCard } from './supplier-card';
import type { Suppliers } from './use-suppliers';

interface SupplierListProps {
  record: InventoryState;
  suppliers: Suppliers;
}

/** The directory: active suppliers first, by name. */
export function SupplierList({ record, suppliers: shown }: SupplierListProps) {
  // The order is taken over as it comes; nothing is sorted here.
  const { suppliers } = shown;
  // Rebuilt only when the items change, not each time a card is opened or closed. Should an id
  // occur twice, the later item wins.
  const items = useMemo(() => new Map(record.items.map((item) => [item.id, item])), [record.items]);
  // The backup gets a function, so its document is built when asked for and not on each render.
  return (
    <CardList
      entries={suppliers}
      renderCard={(supplier, card) => <SupplierCard supplier={supplier} items={items} suppliers={shown} {...card} />}
      empty={
        <EmptyState
          icon="local-shipping"
          title={uiText('Sin proveedores')}
          text={uiText('Agrega el primer proveedor y vincula los materiales que realmente suministra.')}
        />
      }
    >
      <BannerCard
        icon="local-shipping"
        title={uiText('Directorio de proveedores')}
        text={uiText('Cada material se vincula explícitamente; precios y condiciones nunca se inventan.')}
      />
      <Button
        icon="add"
        fill={WORK_BUTTON_FILL}
        label={uiText('Agregar proveedor')}
        onPress={() => shown.edit('new')}
      />
      <OperationalBackupButton
        document={() => buildSuppliersBackupDocument(suppliers, record.items)}
        fileLabel="Proveedores"
        subtitle={uiText('Directorio, contactos y materiales vinculados')}
      />
    </CardList>
  );
}
