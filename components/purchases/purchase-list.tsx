/*
 * Shows the purchase orders as cards, with a banner counting the shortages, ways to the suppliers
 * and to a new order, and a backup button above them. The data and the actions come from the
 * purchases hook, whose whole result is passed on to the cards so that they can act on their
 * order. Nothing is kept or changed here: a press calls the hook or the router, and the list is
 * drawn again from the new record.
 */
import { router } from 'expo-router';
import { View } from 'react-native';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { BannerCard } from '@/components/ui/banner-card';
import { Button } from '@/components/ui/button';
import { CardList } from '@/components/ui/card-list';
import { EmptyState } from '@/components/ui/empty-state';
import { WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import { buildPurchasesBackupDocument } from '@/lib/documents/backups/purchases-backup';
import type { InventoryState } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { PurchaseCard } from './purchase-card';
import type { Purchases } from './use-purchases';

interface PurchaseListProps {
  /**
   * Passed apart from the hook's own record, which may be absent: whoever renders the list has to
   * have a loaded record first.
   */
  record: InventoryState;
  purchases: Purchases;
}

/** The orders, the last changed first, under how much is missing. */
export function PurchaseList({ record, purchases: shown }: PurchaseListProps) {
  // One count decides three things: the banner's number, the wording of the empty list, and
  // whether a new order can be begun. At 0 the button is disabled, as an order is made from
  // candidates.
  const missing = shown.candidates.length;
  // An order holds only the supplier's id, so the name is looked up at render time. A supplier
  // that is no longer in the record gives undefined, and the card then shows the text for a
  // deleted one.
  const nameOf = (supplierId: string) => record.suppliers.find(({ id }) => id === supplierId)?.name;
  // The backup gets a function, not a finished document, so rendering the list doesn't build one.
  return (
    <CardList
      entries={shown.purchases}
      renderCard={(purchase, card) => (
        <PurchaseCard
          purchase={purchase}
          supplierName={nameOf(purchase.supplierId) ?? uiText('Proveedor eliminado')}
          purchases={shown}
          {...card}
        />
      )}
      empty={
        <EmptyState
          icon="shopping-bag"
          title={uiText('Sin compras registradas')}
          text={
            missing > 0
              ? uiText('Hay faltantes disponibles para crear una compra.')
              : uiText('Las compras aparecerán cuando existan faltantes confirmados.')
          }
        />
      }
    >
      <BannerCard
        icon="shopping-bag"
        title={uiText('Abastecimiento conectado')}
        text={uiText('Agrupa faltantes, recibe parcialmente y conserva cada entrada y consumo.')}
        count={missing}
        countLabel={uiText('FALTANTES')}
      />
      <View className="flex-row gap-3">
        <Button
          kind="secondary"
          icon="local-shipping"
          className="flex-1"
          label={uiText('Proveedores')}
          onPress={() => router.push('/suppliers')}
        />
        <Button
          icon="add-shopping-cart"
          fill={WORK_BUTTON_FILL}
          className="flex-1"
          label={uiText('Nueva compra')}
          disabled={missing === 0}
          onPress={shown.beginOrder}
        />
      </View>
      <OperationalBackupButton
        document={() => buildPurchasesBackupDocument(record)}
        fileLabel="Compras"
        subtitle={uiText('Solicitudes, órdenes y recepciones')}
      />
    </CardList>
  );
}
