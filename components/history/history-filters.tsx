import { memo } from 'react';
import { ScrollView, View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { Chip, type ChoicesProps } from '@/components/ui/choices';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import type { HistoryFilter, Period } from '@/lib/history/filter';
import { statusOptions } from '@/lib/history/status-names';
import { uiText } from '@/lib/localization/ui-text';
import { CardLabel } from './card-parts';

interface HistoryFiltersProps extends Pick<HistoryFilter, 'status' | 'period'> {
  onChange: (change: Partial<HistoryFilter>) => void;
}

export const HistoryFilters = memo(function HistoryFilters({ status, period, onChange }: HistoryFiltersProps) {
  useLocalization();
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

/** One line of chips, which scrolls sideways. */
function FilterRow<Value extends string>({ label, options, value, onChange }: ChoicesProps<Value>) {
  return (
    <View role="group" aria-label={label} className="gap-2">
      <CardLabel text={label} />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        className="-mx-4"
        contentContainerClassName="gap-2 px-4"
        {...keyboardScrolling}
      >
        {options.map((option) => (
          <Chip
            key={option.value}
            label={option.label}
            selected={option.value === value}
            onPress={() => onChange(option.value)}
          />
        ))}
      </ScrollView>
    </View>
  );
}
