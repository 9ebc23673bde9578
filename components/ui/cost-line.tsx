/*
 * Sets one priced row, in which label and details share the width that the amount leaves. Each
 * detail's text is also its key, so no two in a row may be alike.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from './app-text';

interface CostLineProps {
  label: string;
  amount: string;
  /** Smaller lines under the label. */
  details?: string[];
  strong?: boolean;
  /**
   * Colours label and amount alike; left out, both take AppText's foreground. The details stay
   * muted either way.
   */
  tone?: 'foreground' | 'primary' | 'success' | 'warning' | 'error';
  testID?: string;
}

/** What something costs: its name at the left, the amount at the right. */
export function CostLine({ label, amount, details = [], strong = false, tone, testID }: CostLineProps): ReactNode {
  const weight = strong ? 'font-bold' : '';
  return (
    <View className="flex-row items-start gap-3">
      <View className="flex-1 gap-0.5">
        <AppText tone={tone} className={weight}>
          {label}
        </AppText>
        {details.map((detail) => (
          <AppText key={detail} look="caption" tone="muted">
            {detail}
          </AppText>
        ))}
      </View>
      <AppText tone={tone} className={weight} testID={testID}>
        {amount}
      </AppText>
    </View>
  );
}
