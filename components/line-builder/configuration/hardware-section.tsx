/*
 * Shows a number field for each hardware item of the line and writes the entry back to one
 * variant. The rows come from the line's items and not from the stored usages, so an item that the
 * variant does not use yet still has its row. What is typed leaves through onChange as an edit
 * built by enterHardwareQuantity, and no state is held here.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { DecimalField } from '@/components/ui/field';
import { HeadedGroup } from '@/components/ui/headed-group';
import { enterHardwareQuantity, hardwareQuantity } from '@/lib/custom-lines/builder/variant-edits';
import type { CustomHardwareDefinition, CustomVariant } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import type { ChangeLine } from '../builder-step';

interface HardwareSectionProps {
  variantId: string;
  /** None in some lines of the earlier builder. */
  usages: CustomVariant['hardwareUsages'];
  hardware: readonly CustomHardwareDefinition[];
  onChange: ChangeLine;
}

/** How many of each item one piece takes. */
export const HardwareSection = memo(function HardwareSection({
  variantId,
  usages,
  hardware,
  onChange,
}: HardwareSectionProps) {
  return (
    <HeadedGroup
      title={uiText('Herrajes')}
      description={uiText('Cero significa que esta modulación no utiliza el herraje.')}
    >
      {hardware.length === 0 ? <AppText tone="muted">{uiText('No agregaste herrajes en el Paso 5.')}</AppText> : null}
      {hardware.map(({ id, name }) => {
        // An item without a name gets the fallback, which then serves both as the visible text and
        // as the accessible name of the field. The field's own label stays empty because the text
        // beside it already says it. A null from the field is entered as 0.
        const label = name || uiText('Sin nombre');
        return (
          <View key={id} className="flex-row items-center gap-3">
            <AppText className="flex-1">{label}</AppText>
            <DecimalField
              label=""
              aria-label={label}
              integer
              value={hardwareQuantity(usages, id)}
              onValueChange={(quantity) => onChange(enterHardwareQuantity(variantId, id, quantity ?? 0))}
              className="w-24"
            />
          </View>
        );
      })}
    </HeadedGroup>
  );
});
