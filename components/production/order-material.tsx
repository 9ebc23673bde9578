/*
 * Sums up the material of one order: tiles with counts on top, then what needs attention, then the
 * movements in groups that fold. `movementsOfOrder` sorts the record's movements into four lists,
 * which feed both the tiles and the groups. The alerts come from the caller and are worded here by
 * `alertDetail`. Nothing is changed or stored.
 */
import { View } from 'react-native';
import { FigureTile } from '@/components/ui/figure-tile';
import { useWorkInks } from '@/components/ui/work-colors';
import type { InventoryReservation, InventoryState, WorkOrder } from '@/lib/inventory/types';
import { awaitsPanes, movementsOfOrder, shortageText } from '@/lib/inventory/work-orders/order-material';
import { uiText } from '@/lib/localization/ui-text';
import { Accordion, MovementRow } from './accordion';
import { movementDetail } from './movement-detail';

interface OrderMaterialProps {
  order: WorkOrder;
  record: InventoryState;
  /** What somebody has to see to. */
  alerts: readonly InventoryReservation[];
  /**
   * Takes an id that isn't null, which is why `alertDetail` checks for null before it calls this.
   */
  nameOf: (materialId: string) => string;
}

/** What an order still lacks, then what it took, left over, gave back and wasted. */
export function OrderMaterial({ order, record, alerts, nameOf }: OrderMaterialProps) {
  const inks = useWorkInks();
  const { consumed, returned, remnants, waste } = movementsOfOrder(record, order);
  // The figures count movements, not amounts: a single movement of 3 bars adds 1. The colours are
  // finished inks here, whereas the groups below pass colour names that `Accordion` looks up.
  const tiles = [
    { label: uiText('CONSUMOS'), movements: consumed, color: inks.accent },
    { label: uiText('DEVOLUCIONES'), movements: returned, color: inks.partial },
    { label: uiText('RETAZOS'), movements: remnants, color: inks.done },
    { label: uiText('DESPERDICIO'), movements: waste, color: inks.alert },
  ];
  // Three groups for four lists, as remnants and returns share one: with 2 remnants and 1 return
  // the tiles say 2 and 1, the group (3). The icon also serves as the React key, so a further
  // group needs an icon of its own. `as const` keeps icons and colours as exact names, which the
  // props of `Accordion` and `MovementRow` ask for.
  const groups = [
    {
      title: uiText('Material consumido'),
      icon: 'inventory',
      rowIcon: 'remove-circle-outline',
      color: 'accent',
      movements: consumed,
    },
    {
      title: uiText('Retazos y devoluciones'),
      icon: 'recycling',
      rowIcon: 'recycling',
      color: 'done',
      movements: [...remnants, ...returned],
    },
    {
      title: uiText('Desperdicio'),
      icon: 'delete-outline',
      rowIcon: 'delete-outline',
      color: 'alert',
      movements: waste,
    },
  ] as const;
  return (
    <View className="gap-3">
      <View className="flex-row flex-wrap gap-2">
        {tiles.map(({ label, movements, color }) => (
          <FigureTile
            key={label}
            value={`${movements.length}`}
            label={label}
            color={color}
            className="grow basis-[45%] px-1"
          />
        ))}
      </View>
      {alerts.length > 0 ? (
        <Accordion
          initiallyOpen
          title={`${uiText('Faltantes y revisión')} (${alerts.length})`}
          icon="warning"
          color="alert"
        >
          {alerts.map((reservation) => (
            <MovementRow
              key={reservation.id}
              title={reservation.requirement.label}
              detail={alertDetail(reservation, nameOf)}
              icon="error-outline"
              color="alert"
            />
          ))}
        </Accordion>
      ) : null}
      {groups.map(({ title, icon, rowIcon, color, movements }) => (
        <Accordion key={icon} title={`${title} (${movements.length})`} icon={icon} color={color}>
          {movements.map((movement) => (
            <MovementRow
              key={movement.id}
              title={nameOf(movement.materialId)}
              detail={movementDetail(movement)}
              icon={rowIcon}
              color={color}
            />
          ))}
        </Accordion>
      ))}
    </View>
  );
}

/** Each line has a "Riel · natural": the name of the material says which one it is. */
function alertDetail(reservation: InventoryReservation, nameOf: OrderMaterialProps['nameOf']): string {
  // A requirement without a material has no name to look up, so its alert text stands alone;
  // otherwise the name gets a line of its own above it.
  const { materialId } = reservation;
  return materialId === null ? alertText(reservation) : `${nameOf(materialId)}\n${alertText(reservation)}`;
}

/**
 * The order matters: a reservation that awaits panes reads as something to buy even if its status
 * is 'manual'. What is neither gets the shortage text.
 */
function alertText(reservation: InventoryReservation): string {
  if (awaitsPanes(reservation)) return uiText('Comprar a medida');
  return reservation.status === 'manual' ? uiText('Consumo manual requerido') : shortageText(reservation);
}
