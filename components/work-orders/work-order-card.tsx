/*
 * Draws an order as a card whose summary shows client, number, status and count of shortages, and
 * whose body shows its data, material and buttons. The card works out reservations and needs once
 * from the order and the record, and hands both down to the body. Whatever the buttons do goes
 * through the workOrders object, which also tells which order is being started.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Badge } from '@/components/ui/badge';
import { Button } from '@/components/ui/button';
import { ListCard, type ListedCard } from '@/components/ui/list-card';
import { useWorkInks, WORK_BUTTON_FILL, workColors } from '@/components/ui/work-colors';
import type { InventoryReservation, InventoryState, WorkOrder } from '@/lib/inventory/types';
import { reservationsOfOrder } from '@/lib/inventory/work-orders/order-material';
import { uiText } from '@/lib/localization/ui-text';
import { orderStatusLook } from './order-status';
import { ReservationRow } from './reservation-row';
import type { WorkOrders } from './use-work-orders';

interface WorkOrderCardProps extends ListedCard {
  order: WorkOrder;
  record: InventoryState;
  nameOf: (materialId: string) => string;
  workOrders: WorkOrders;
}

/** One order and what it lacks; open it shows its material and leads to production. */
export function WorkOrderCard({ order, record, nameOf, expanded, onToggle, workOrders }: WorkOrderCardProps) {
  // Two sets of colours are in use: the inks for the letters of the status, the fixed colours for
  // icon and badge.
  const inks = useWorkInks();
  // The summary shows the id without its prefix and cut to its last eight characters:
  // "work-order:1" becomes "Orden 1".
  const { id, clientName, status, priority, requirements } = order;
  const look = orderStatusLook(status);
  const reservations = reservationsOfOrder(record, order);
  // Its length decides on the badge: 2 needs give "2 FALTANTES", none gives no badge. It can be
  // shorter than the list of reservations.
  const needs = workOrders.needsOf(order);
  return (
    <ListCard
      id={id}
      icon={look.icon}
      color={workColors[look.color]}
      expanded={expanded}
      onToggle={onToggle}
      summary={
        <>
          <AppText look="heading" numberOfLines={expanded ? undefined : 1}>
            {clientName}
          </AppText>
          <AppText look="caption" tone="muted">
            {`${uiText('Orden ')}${orderNumber(id)} · ${requirements.length}${uiText(' materiales')}`}
          </AppText>
          <AppText look="caption" className="font-extrabold" style={{ color: inks[look.color] }}>
            {`${look.label}${priority === 'urgent' ? uiText(' · URGENTE') : ''}`}
          </AppText>
          {needs.length > 0 ? (
            <View className="mt-1 flex-row">
              <Badge label={`${needs.length}${uiText(' FALTANTES')}`} color={workColors.alert} />
            </View>
          ) : null}
        </>
      }
    >
      <OrderDetails order={order} reservations={reservations} needs={needs} nameOf={nameOf} workOrders={workOrders} />
    </ListCard>
  );
}

/** The end of the long id is enough to tell orders apart. */
const orderNumber = (id: string): string => id.replace(/^work-order:/, '').slice(-8);

interface OrderDetailsProps extends Pick<WorkOrderCardProps, 'order' | 'nameOf' | 'workOrders'> {
  /**
   * The whole material of the order, whether the stock has it or not.
   */
  reservations: readonly InventoryReservation[];
  /** What somebody has to see to. */
  needs: readonly InventoryReservation[];
}

/**
 * The body of the card. Each row learns whether it is needed by looking for its reservation in
 * needs, and includes compares objects, not ids. Both lists therefore have to hold the very same
 * objects out of one record; copies would make every row look as if nobody had to see to it.
 */
function OrderDetails({ order, reservations, needs, nameOf, workOrders }: OrderDetailsProps) {
  // The status decides on the second button: an order that is ready can be started, one in any
  // other status only leads to the production screen. An empty name in responsible is shown as
  // "Sin asignar", and an empty note takes no room.
  const { id, responsible, priority, note, status } = order;
  // One id is kept for the whole list, so only the card of the order being started changes its
  // label to "Iniciando…".
  const starting = workOrders.startingId === id;
  return (
    <>
      <View className="flex-row gap-3">
        <Info label={uiText('Responsable')} value={responsible || uiText('Sin asignar')} />
        <Info label={uiText('Prioridad')} value={priority === 'urgent' ? uiText('Urgente') : uiText('Normal')} />
      </View>
      {note ? <AppText tone="muted">{note}</AppText> : null}
      <View className="gap-2">
        <View className="flex-row items-center justify-between">
          <AppText look="heading">{uiText('Materiales y reservas')}</AppText>
          <AppText tone="muted">{reservations.length}</AppText>
        </View>
        {reservations.map((reservation) => (
          <ReservationRow
            key={reservation.id}
            reservation={reservation}
            isNeeded={needs.includes(reservation)}
            nameOf={nameOf}
          />
        ))}
      </View>
      <View className="flex-row gap-3">
        <Button
          kind="secondary"
          icon="edit"
          label={uiText('Datos de orden')}
          onPress={() => workOrders.edit(order)}
          className="flex-1"
        />
        {status === 'ready' ? (
          <Button
            icon="play-arrow"
            fill={WORK_BUTTON_FILL}
            label={starting ? uiText('Iniciando…') : uiText('Iniciar producción')}
            onPress={() => workOrders.startProduction(order)}
            className="flex-1"
          />
        ) : (
          <Button
            icon="precision-manufacturing"
            fill={WORK_BUTTON_FILL}
            label={uiText('Abrir producción')}
            onPress={workOrders.openProduction}
            className="flex-1"
          />
        )}
      </View>
    </>
  );
}

/**
 * A small box with a caption over its value. Two of them share the width of a row evenly, and a
 * long value is cut after its second line.
 */
function Info({ label, value }: { label: string; value: string }) {
  return (
    <View className="flex-1 gap-0.5 rounded-xl border border-border bg-background px-3 py-2">
      <AppText look="caption" tone="muted">
        {label}
      </AppText>
      <AppText look="label" className="font-bold" numberOfLines={2}>
        {value}
      </AppText>
    </View>
  );
}
