/*
 * Shows the finishes as coloured cards and reports the key of the one that is pressed. The
 * selection is held by the parent and compared by key, so null or a key outside the options marks
 * no card.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { pressedState } from '@/components/ui/pressed-state';
import { useColors } from '@/components/ui/use-colors';
import { isDarkSwatch, type FinishOption } from '@/lib/quote-design/finish-options';

interface FinishCardsProps {
  options: readonly FinishOption[];
  selected: string | null;
  onChoose: (key: string) => void;
}

/** One card a finish, in its colour, two to a row. */
export function FinishCards({ options, selected, onChoose }: FinishCardsProps) {
  return (
    <View className="flex-row flex-wrap justify-between gap-y-3">
      {options.map((option) => (
        <FinishCard
          key={option.key}
          option={option}
          selected={option.key === selected}
          onPress={() => onChoose(option.key)}
        />
      ))}
    </View>
  );
}

function FinishCard({
  option: { label, hex },
  selected,
  onPress,
}: {
  option: FinishOption;
  selected: boolean;
  onPress: () => void;
}) {
  const { primary, border } = useColors();
  // Decides the contrast: white name and check mark on a dark finish, dark grey name and primary
  // check mark on a light one.
  const dark = isDarkSwatch(hex);
  // Border and padding add up to 13 in both states: 3 + 10 when selected, 1 + 12 otherwise.
  const borderWidth = selected ? 3 : 1;
  // The row for the check mark keeps its height while it is empty, so selecting a card doesn't
  // push the name down.
  return (
    <PressArea
      aria-label={label}
      {...pressedState(selected)}
      onPress={onPress}
      className="min-h-24 w-[48.5%] justify-between rounded-2xl"
      // The name stands still while the border grows.
      style={{ backgroundColor: hex, borderColor: selected ? primary : border, borderWidth, padding: 13 - borderWidth }}
    >
      <View className="h-6 items-end">
        {selected ? <Icon name="check-circle" size={24} color={dark ? '#fff' : primary} /> : null}
      </View>
      <Text className="text-[15px] font-bold" style={{ color: dark ? '#fff' : '#333' }}>
        {label}
      </Text>
    </PressArea>
  );
}
