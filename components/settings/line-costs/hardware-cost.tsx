/*
 * Draws one hardware item of a custom line with the field for its unit price. What is typed
 * becomes an edit of the whole line, found by its id, in which the item is found by its own.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { setCustomHardwareUnitPrice } from '@/lib/custom-lines/commercial-state';
import type { CustomHardwareDefinition } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { CostField } from './cost-field';
import type { UpdateLine } from './use-line-costs';

interface HardwareCostProps {
  lineId: string;
  item: CustomHardwareDefinition;
  currency: string;
  onEdit: UpdateLine;
}

/** Hardware may cost nothing; an emptied field means that its price is missing. */
export function HardwareCost({ lineId, item, currency, onEdit }: HardwareCostProps) {
  // Stands in for an empty name on the screen and in the spoken label of the field.
  const name = item.name || uiText('Herraje sin nombre');
  return (
    <View className="flex-row items-center gap-2">
      <AppText look="label" className="flex-1">
        {name}
      </AppText>
      <CostField
        label={name}
        currency={currency}
        value={item.unitPrice}
        onChange={(price) => onEdit(lineId, (line) => setCustomHardwareUnitPrice(line, item.id, price))}
      />
    </View>
  );
}
