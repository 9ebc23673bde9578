/*
 * Shows one purchase order as a card that opens: the summary gives supplier, number of lines,
 * amount and status, and the body the note, the lines and the buttons. The order's status picks
 * label, colour, icon and the buttons for the whole order, while each line decides for itself
 * whether it can still be received. The card changes nothing on its own; presses go to
 * `purchases`, or to `onToggle` for opening and closing.
 */
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Icon } from '@/components/ui/icon';
import { ListCard, type ListedCard } from '@/components/ui/list-card';
import { useWorkInks, WORK_BUTTON_FILL, workColors, type WorkColor } from '@/components/ui/work-colors';
import { isOpenLine } from '@/lib/inventory/incoming/on-the-way';
import type { PurchaseLine, PurchaseOrder, PurchaseOrderStatus } from '@/lib/inventory/purchase-types';
import { formatAmount } from '@/lib/localization/format-amount';
import { uiText } from '@/lib/localization/ui-text';
import { chargedLines } from '@/lib/purchases/orders';
import type { Purchases } from './use-purchases';

/**
 * As a `Record` over the status type, it stops compiling when a status is added without an entry.
 * The labels stay in Spanish here and pass through `uiText` only while drawing, so that they
 * follow the language chosen by then.
 */
const STATUSES: Record<PurchaseOrderStatus, { label: string; color: WorkColor }> = {
  requested: { label: 'SOLICITADA', color: 'waiting' },
  ordered: { label: 'ORDENADA', color: 'underWay' },
  partially_received: { label: 'PARCIAL', color: 'partial' },
  received: { label: 'RECIBIDA', color: 'done' },
  cancelled: { label: 'CANCELADA', color: 'cancelled' },
};

interface PurchaseCardProps extends ListedCard {
  purchase: PurchaseOrder;
  supplierName: string;
  purchases: Purchases;
}

/** One order; open it shows its lines and takes in what has arrived. */
export function PurchaseCard({ purchase, supplierName, expanded, onToggle, purchases }: PurchaseCardProps) {
  const inks = useWorkInks();
  // Only a fallback: an order with a currency of its own is shown in that one.
  const { currencyCode } = useApp().settings.regionalConfig;
  const { id, status, lines, note } = purchase;
  // `color` is a name, looked up twice: in `workColors` for the card and in `inks` for the status
  // text.
  const { label, color } = STATUSES[status];
  return (
    <ListCard
      id={id}
      icon={status === 'received' ? 'inventory' : 'shopping-bag'}
      color={workColors[color]}
      expanded={expanded}
      onToggle={onToggle}
      summary={
        <>
          <AppText look="label">{supplierName}</AppText>
          <AppText look="caption" tone="muted">
            {`${lines.length}${uiText(' material(es) · ')}${pricedAmount(purchase, currencyCode)}`}
          </AppText>
          <AppText look="caption" className="font-bold" style={{ color: inks[color] }}>
            {uiText(label)}
          </AppText>
        </>
      }
    >
      {note ? <AppText look="caption">{note}</AppText> : null}
      {lines.map((line) => (
        <LineRow
          key={line.id}
          purchase={purchase}
          line={line}
          origin={purchases.originOf(line)}
          onReceive={() => purchases.beginReceipt(purchase, line)}
        />
      ))}
      {status === 'requested' ? (
        <Button
          icon="send"
          fill={WORK_BUTTON_FILL}
          label={uiText('Marcar ordenada')}
          onPress={() => purchases.markOrdered(id)}
        />
      ) : null}
      {status !== 'received' && status !== 'cancelled' ? (
        <Button kind="danger" label={uiText('Cancelar pendiente')} onPress={() => purchases.cancel(id)} />
      ) : null}
    </ListCard>
  );
}

/** What is to be paid, of the lines that have a price. */
function pricedAmount(purchase: PurchaseOrder, currencyCode: string): string {
  const charged = chargedLines(purchase);
  // A line without a price adds nothing: 2 at 150 and 3 without a price make 300, so the sum may
  // cover only part of the order.
  const amount = charged.reduce((sum, { quantity, unitPrice }) => sum + quantity * (unitPrice ?? 0), 0);
  // A sum of zero has two meanings. With no charged lines there is nothing to pay and the zero is
  // shown as an amount; with charged lines that add up to nothing, the price counts as still to be
  // set.
  return amount > 0 || charged.length === 0
    ? formatAmount(amount, purchase.currency || currencyCode)
    : uiText('Precio por definir');
}

/**
 * The card binds `onReceive` to this order and line, so the row needs no access to `purchases`.
 * The order itself comes along because `isOpenLine` judges the line together with it.
 */
interface LineRowProps {
  purchase: PurchaseOrder;
  line: PurchaseLine;
  origin: string;
  onReceive: () => void;
}

/**
 * The right end has three cases, asked in this order: an open line gets the button to receive it,
 * a closed one of a cancelled order the cancel mark, and any other the check mark.
 */
function LineRow({ purchase, line, origin, onReceive }: LineRowProps) {
  // Brings its own separator, so nothing is left dangling without it. With 2 of 5 received, a line
  // ends in "Recibido 2 de 5 · Asignado a orden" or just "Recibido 2 de 5".
  const assigned = line.directToWorkOrder ? uiText(' · Asignado a orden') : '';
  return (
    <View className="flex-row items-center gap-3 border-b border-border pb-3">
      <View className="flex-1 gap-0.5">
        <AppText look="label">{line.description}</AppText>
        <AppText look="caption" tone="muted">
          {`${line.presentation}${uiText(' · Recibido ')}${line.receivedQuantity}${uiText(' de ')}${line.quantity}${assigned}`}
        </AppText>
        <AppText look="caption" tone="muted">
          {origin}
        </AppText>
      </View>
      {isOpenLine(purchase, line) ? (
        <Button
          kind="secondary"
          label={uiText('Recibir')}
          spokenLabel={`${uiText('Recibir')}: ${line.description}. ${origin}`}
          onPress={onReceive}
        />
      ) : purchase.status === 'cancelled' ? (
        <Icon name="cancel" color={workColors.cancelled} />
      ) : (
        <Icon name="check-circle" color={workColors.done} />
      )}
    </View>
  );
}
