/*
 * Draws one labelled bar per row, its width being the row's share of the largest value in the same
 * call. Two separate calls therefore don't share a scale.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { useWorkInks, workColors, type WorkColor } from '@/components/ui/work-colors';

interface ReportBarsProps {
  /**
   * The label is also the React key, so two rows must not have the same one.
   */
  rows: readonly { label: string; value: number; color: WorkColor }[];
}

/** Figures side by side: the largest fills its track. */
export function ReportBars({ rows }: ReportBarsProps) {
  const inks = useWorkInks();
  // The 1 keeps the division defined when there are no rows or all are zero. Values 4, 2 and 0
  // give widths of 100%, 50% and 0%.
  const largest = Math.max(1, ...rows.map(({ value }) => value));
  return rows.map(({ label, value, color }) => (
    <View key={label} className="gap-1">
      <View className="flex-row justify-between">
        <AppText look="caption">{label}</AppText>
        <AppText look="label" style={{ color: inks[color] }}>
          {value}
        </AppText>
      </View>
      <View className="h-2 overflow-hidden rounded-full bg-border">
        <View
          className="h-2 rounded-full"
          style={{ width: `${(value / largest) * 100}%`, backgroundColor: workColors[color] }}
        />
      </View>
    </View>
  ));
}
