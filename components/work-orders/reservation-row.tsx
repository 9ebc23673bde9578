/*
 * Draws one reserved material of an order with an icon, its names and a line on its supply. The
 * row itself decides nothing: markOf picks icon and colour, supplyText the words, both from the
 * same reservation and the caller's isNeeded. The two ask in a similar order, so that icon and
 * words agree.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { useColors } from '@/components/ui/use-colors';
import { workColors } from '@/components/ui/work-colors';
import type { InventoryReservation } from '@/lib/inventory/types';
import { awaitsPanes, shortageText } from '@/lib/inventory/work-orders/order-material';
import { uiText } from '@/lib/localization/ui-text';

interface ReservationRowProps {
  reservation: InventoryReservation;
  /** Somebody has to see to it. A finished order did without what it lacked. */
  isNeeded: boolean;
  nameOf: (materialId: string) => string;
}

/** One material of an order, and whether the stock has it. Its name says of which line: each has a "Riel · natural". */
export function ReservationRow({ reservation, isNeeded, nameOf }: ReservationRowProps) {
  const { border, muted } = useColors();
  // A mark without a colour, as for a shortage nobody has to see to any more, takes the muted one
  // of the theme.
  const { icon, color = muted } = markOf(reservation, isNeeded);
  return (
    <View
      className="flex-row items-center gap-3 rounded-xl border bg-background px-3 py-2"
      style={{ borderColor: isNeeded && reservation.shortageQuantity > 0 ? workColors.alert : border }}
    >
      <Icon name={icon} size={22} color={color} />
      <View className="flex-1 gap-0.5">
        <AppText look="label">{reservation.requirement.label}</AppText>
        {reservation.materialId === null ? null : (
          <AppText look="caption" tone="muted">
            {nameOf(reservation.materialId)}
          </AppText>
        )}
        <AppText look="caption" tone="muted">
          {supplyText(reservation, isNeeded)}
        </AppText>
      </View>
    </View>
  );
}

function markOf(reservation: InventoryReservation, isNeeded: boolean): { icon: IconName; color?: string } {
  const { status, shortageQuantity } = reservation;
  // Asked before the manual status, so a manual reservation that lacks something still warns.
  // Panes to be bought count as missing even when the shortage quantity is 0.
  if (shortageQuantity > 0 || awaitsPanes(reservation)) {
    return isNeeded ? { icon: 'warning', color: workColors.alert } : { icon: 'remove-circle-outline' };
  }
  if (status === 'manual') return { icon: 'touch-app', color: workColors.accent };
  return { icon: 'check-circle', color: workColors.done };
}

function supplyText(reservation: InventoryReservation, isNeeded: boolean): string {
  const { status, shortageQuantity, shortageDescription, reservedQuantity } = reservation;
  // Comes first, because such panes would otherwise pass as assigned when their shortage quantity
  // is 0.
  if (awaitsPanes(reservation)) return uiText('Comprar a medida');
  if (status === 'manual') return uiText('Consumo manual');
  // Nothing is lacking: a reserved quantity of 4 reads "4 asignado".
  if (shortageQuantity <= 0) return `${reservedQuantity}${uiText(' asignado')}`;
  return isNeeded ? shortageText(reservation) : shortageDescription;
}
