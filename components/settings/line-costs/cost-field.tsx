/*
 * Draws a price field with its currency at the left. It keeps no value itself, and leaves to its
 * caller what an emptied field means.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { PriceField } from '@/components/ui/price-field';

interface CostFieldProps {
  /** Spoken: on the screen it stands at the left of the field. */
  label: string;
  currency: string;
  /**
   * Null stands for no price, which is different from a price of 0.
   */
  value: number | null;
  onChange: (value: number | null) => void;
}

export function CostField({ label, currency, value, onChange }: CostFieldProps) {
  return (
    <View className="flex-row items-center gap-2">
      <AppText look="caption" tone="muted">
        {currency}
      </AppText>
      <PriceField
        label=""
        aria-label={`${label} · ${currency}`}
        className="w-24"
        suffix=""
        placeholder="0"
        value={value}
        onValueChange={onChange}
      />
    </View>
  );
}
