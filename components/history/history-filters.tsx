/*
 * Draws the two rows of chips that narrow the history, by status and by period. It keeps no choice
 * itself: the current values come in as props and each press goes out through onChange.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { ChipRow, type ChoicesProps } from '@/components/ui/choices';
import type { HistoryFilter, Period } from '@/lib/history/filter';
import { statusOptions } from '@/lib/history/status-names';
import { uiText } from '@/lib/localization/ui-text';
import { CardLabel } from './card-parts';

interface HistoryFiltersProps extends Pick<HistoryFilter, 'status' | 'period'> {
  /**
   * Receives only the field that changed, such as { period: '7days' }, so the caller has to merge
   * it into its filter or the other choice would be lost.
   */
  onChange: (change: Partial<HistoryFilter>) => void;
}

export const HistoryFilters = memo(function HistoryFilters({ status, period, onChange }: HistoryFiltersProps) {
  useTextsFollowLanguage();
  return (
    <>
      <FilterRow<HistoryFilter['status']>
        label={uiText('ESTADO')}
        options={[{ value: 'all', label: uiText('Todos') }, ...statusOptions()]}
        value={status}
        onChange={(next) => onChange({ status: next })}
      />
      <FilterRow<Period>
        label={uiText('PERIODO')}
        options={[
          { value: 'all', label: uiText('Todo') },
          { value: 'today', label: uiText('Hoy') },
          { value: '7days', label: uiText('7 días') },
          { value: '30days', label: uiText('30 días') },
        ]}
        value={period}
        onChange={(next) => onChange({ period: next })}
      />
    </>
  );
});

/**
 * The type parameter ties options, value and onChange to one set of values. The label is shown as
 * the heading and also reaches ChipRow with the other props.
 */
function FilterRow<Value extends string>(choices: ChoicesProps<Value>) {
  return (
    <View className="gap-2">
      <CardLabel text={choices.label} />
      <ChipRow {...choices} />
    </View>
  );
}
