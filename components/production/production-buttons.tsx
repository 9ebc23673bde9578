/*
 * Offers the steps open to an order in the workshop: booking extra consumption, returning material
 * to stock and finishing. The first two only note the order and the kind of adjustment in the
 * shared production state; the booking itself is a separate call. Finishing changes the record
 * from the callback that runs once the user agrees.
 */
import { View } from 'react-native';
import { Button } from '@/components/ui/button';
import { WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import type { WorkOrder } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import type { Production } from './use-production';

export function ProductionButtons({ order, production }: { order: WorkOrder; production: Production }) {
  return (
    <View className="gap-3">
      <View className="flex-row gap-3">
        <Button
          kind="secondary"
          icon="add-circle-outline"
          label={uiText('Consumo extra')}
          onPress={() => production.beginAdjustment(order, 'consume_extra')}
          className="flex-1"
        />
        <Button
          kind="secondary"
          icon="undo"
          label={uiText('Devolver')}
          onPress={() => production.beginAdjustment(order, 'return_to_stock')}
          className="flex-1"
        />
      </View>
      <Button
        icon="check"
        fill={WORK_BUTTON_FILL}
        label={uiText('Terminar')}
        onPress={() => production.finish(order)}
      />
    </View>
  );
}
