/*
 * Shows one order of the workshop as a card that folds open. The summary names the client, the
 * responsible person, the priority and the status, with a badge when material needs are open. The
 * body hands the order, the record and those same needs to the material view, and adds the buttons
 * while the order is still being made.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Badge } from '@/components/ui/badge';
import { ListCard, type ListedCard } from '@/components/ui/list-card';
import { useWorkInks, workColors } from '@/components/ui/work-colors';
import { orderStatusLook } from '@/components/work-orders/order-status';
import type { InventoryState, WorkOrder } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { OrderMaterial } from './order-material';
import { ProductionButtons } from './production-buttons';
import type { Production } from './use-production';

interface ProductionCardProps extends ListedCard {
  order: WorkOrder;
  record: InventoryState;
  nameOf: (materialId: string) => string;
  production: Production;
}

/** An order in the workshop; open it shows what became of its material. */
export function ProductionCard({ order, record, nameOf, expanded, onToggle, production }: ProductionCardProps) {
  const inks = useWorkInks();
  const { id, clientName, responsible, priority, status } = order;
  // Whatever isn't in_production reads as finished and gets no buttons. That holds because
  // useProduction lists only in_production and completed orders; a third status in that list needs
  // its own case here.
  const underWay = status === 'in_production';
  const { color, icon } = orderStatusLook(status);
  // Asked once and used twice, so the number on the badge agrees with the alerts the opened card
  // receives. With none, the badge is left out rather than showing 0.
  const alerts = production.needsOf(order);
  return (
    <ListCard
      id={id}
      icon={icon}
      color={workColors[color]}
      expanded={expanded}
      onToggle={onToggle}
      summary={
        <>
          <AppText look="heading" numberOfLines={expanded ? undefined : 1}>
            {clientName}
          </AppText>
          <AppText look="caption" tone="muted">
            {`${responsible || uiText('Sin responsable')} · ${priority === 'urgent' ? uiText('Urgente') : uiText('Normal')}`}
          </AppText>
          <View className="flex-row items-center gap-3">
            <AppText look="caption" className="font-extrabold" style={{ color: inks[color] }}>
              {underWay ? uiText('EN PRODUCCIÓN') : uiText('TERMINADA')}
            </AppText>
            {alerts.length > 0 ? <Badge icon="warning" label={`${alerts.length}`} color={workColors.alert} /> : null}
          </View>
        </>
      }
    >
      <OrderMaterial order={order} record={record} alerts={alerts} nameOf={nameOf} />
      {underWay ? <ProductionButtons order={order} production={production} /> : null}
    </ListCard>
  );
}
