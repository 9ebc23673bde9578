/*
 * Draws a supplier as a card that opens to its contact details, its offers and the buttons for
 * editing it or linking a material. The card changes nothing itself: presses go to the suppliers
 * hook, with the offer when a row is pressed and without one for a new link. Offers name their
 * material only by id, so the card looks each up in `items` before passing it to `OfferRow`.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Icon } from '@/components/ui/icon';
import { ListCard, type ListedCard } from '@/components/ui/list-card';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { WORK_BUTTON_FILL, workColors } from '@/components/ui/work-colors';
import { materialName } from '@/lib/inventory/material-name';
import { sizeText } from '@/lib/inventory/measure-text';
import type { InventorySupplier, SupplierMaterialOffer } from '@/lib/inventory/purchase-types';
import type { InventoryItem } from '@/lib/inventory/types';
import { formatAmount } from '@/lib/localization/format-amount';
import { uiText } from '@/lib/localization/ui-text';
import { joined } from '@/lib/records/joined';
import type { Suppliers } from './use-suppliers';

interface SupplierCardProps extends ListedCard {
  supplier: InventorySupplier;
  /**
   * Materials by id, built once by the list and shared by its cards, so no card has to search the
   * inventory for each offer.
   */
  items: ReadonlyMap<string, InventoryItem>;
  suppliers: Suppliers;
}

/** A supplier; open it shows what it sells and at what price. */
export function SupplierCard({ supplier, items, expanded, onToggle, suppliers }: SupplierCardProps) {
  // An inactive supplier stays in view and is told apart by this muted colour.
  const { muted } = useColors();
  const { id, name, active, phone, email, offers, contactName, address, note } = supplier;
  // Contact, address and note become one text, and the line is left out when that text is empty.
  const about = joined([contactName, address, note]);
  // The two counts differ on purpose: the summary counts active offers, the heading inside counts
  // all that are listed. With five offers, two of them inactive, the closed card says 3 and the
  // heading says 5. The contact shown is the phone, then the email; an empty text is passed over
  // like a missing one.
  return (
    <ListCard
      id={id}
      icon="storefront"
      color={active ? workColors.done : muted}
      expanded={expanded}
      onToggle={onToggle}
      summary={
        <>
          <AppText look="label">{name}</AppText>
          <AppText look="caption" tone="muted">
            {`${offers.filter((offer) => offer.active).length}${uiText(' material(es) · ')}${phone || email || uiText('Sin contacto')}`}
          </AppText>
        </>
      }
    >
      {about ? <AppText look="caption">{about}</AppText> : null}
      <AppText look="label">{`${uiText('Materiales ofrecidos')} (${offers.length})`}</AppText>
      {offers.map((offer) => (
        <OfferRow
          key={offer.id}
          offer={offer}
          item={items.get(offer.materialId)}
          currencyCode={offer.currency || suppliers.currencyCode}
          onPress={() => suppliers.offer(supplier, offer)}
        />
      ))}
      {offers.length === 0 ? <AppText tone="muted">{uiText('Sin materiales vinculados.')}</AppText> : null}
      <View className="flex-row gap-3">
        <Button
          kind="secondary"
          icon="edit"
          className="flex-1"
          label={uiText('Editar')}
          onPress={() => suppliers.edit(supplier)}
        />
        <Button
          icon="add-link"
          fill={WORK_BUTTON_FILL}
          className="flex-1"
          label={uiText('Vincular material')}
          onPress={() => suppliers.offer(supplier)}
        />
      </View>
    </ListCard>
  );
}

interface OfferRowProps {
  offer: SupplierMaterialOffer;
  /**
   * Undefined when the inventory has no material with the offer's id; the row then shows the id
   * itself, so the offer can still be opened.
   */
  item: InventoryItem | undefined;
  /**
   * Already settled by the card: the offer's own currency or, where that is empty, the one of the
   * suppliers hook.
   */
  currencyCode: string;
  onPress: () => void;
}

/** Opens the offer: prices change, and orders take what stands here. */
function OfferRow({ offer, item, currencyCode, onPress }: OfferRowProps) {
  const { muted } = useColors();
  const { unitPrice, leadTimeDays } = offer;
  // Only null counts as not set. A price of 0 is shown as an amount and a delivery of 0 days as "0
  // día(s)", while null gives the text for a missing value.
  const details = [
    offer.presentation,
    sizeText(offer),
    unitPrice === null ? uiText('Precio sin definir') : formatAmount(unitPrice, currencyCode),
    leadTimeDays === null ? uiText('Entrega sin definir') : `${leadTimeDays}${uiText(' día(s)')}`,
  ];
  // The whole row is the press area; the pencil is only a sign and has no press of its own.
  return (
    <PressArea
      onPress={onPress}
      className="min-h-12 flex-row items-center gap-3 rounded-xl border border-border bg-background px-3 py-2"
    >
      <View className="flex-1 gap-0.5">
        <AppText look="label">{item ? materialName(item) : offer.materialId}</AppText>
        <AppText look="caption" tone="muted">
          {joined(details)}
        </AppText>
      </View>
      <Icon name="edit" size={20} color={muted} />
    </PressArea>
  );
}
