import { ScrollView, Text, View } from 'react-native';
import { Icon, type IconName } from './icon';
import { keyboardScrolling } from './keyboard-scrolling';
import { PressArea } from './press-area';
import { checkedState, pressedState } from './pressed-state';
import { useColors } from './use-colors';

interface ChipProps {
  label: string;
  selected: boolean;
  onPress: () => unknown;
  /** Spoken instead of the label. */
  spokenLabel?: string;
  /** A colour to see beside its name. */
  swatch?: string;
  icon?: IconName;
  /** The chosen chip is written and edged in this colour on a tint of it, instead of being filled. */
  ink?: string;
  /** Spoken as one of several options of which exactly one holds. */
  radio?: boolean;
  /** Its width and the space beside its text. */
  className?: string;
}

export function Chip({
  label,
  selected,
  onPress,
  spokenLabel = label,
  swatch,
  icon,
  ink,
  radio = false,
  className = 'px-4',
}: ChipProps) {
  const colors = useColors();
  const filled = selected && ink === undefined;
  const tinted = selected && ink !== undefined;
  return (
    <PressArea
      aria-label={spokenLabel}
      {...(radio ? checkedState(selected) : pressedState(selected))}
      onPress={onPress}
      className={`min-h-12 min-w-12 max-w-full flex-row items-center justify-center gap-2 rounded-xl border py-2 disabled:opacity-50 ${filled ? 'border-primary bg-primary' : 'border-border bg-surface'} ${className}`}
      style={tinted ? { borderColor: ink, backgroundColor: `${ink}0C` } : undefined}
    >
      {icon ? <Icon name={icon} size={20} color={tinted ? ink : filled ? colors.background : colors.muted} /> : null}
      {swatch ? (
        <View className="h-5 w-5 rounded-full border border-border" style={{ backgroundColor: swatch }} />
      ) : null}
      <Text
        className={`shrink text-center text-[15px] font-semibold ${filled ? 'text-background' : 'text-foreground'}`}
        style={tinted ? { color: ink } : undefined}
      >
        {label}
      </Text>
    </PressArea>
  );
}

export interface ChoicesProps<Value> {
  /** Spoken name of the group. */
  label: string;
  options: readonly ({ value: Value } & Pick<ChipProps, 'label' | 'spokenLabel' | 'swatch' | 'icon'>)[];
  value: Value | null | undefined;
  onChange: (value: Value) => unknown;
  /** As those of a chip. */
  ink?: string;
  radio?: boolean;
}

/** One choice out of many short ones, on as many lines as they need. */
export function Chips<Value extends string | number>(choices: ChoicesProps<Value>) {
  return (
    <View role="group" aria-label={choices.label} className="flex-row flex-wrap gap-2">
      <EachChip {...choices} />
    </View>
  );
}

/** The same on a single line, which scrolls sideways to the edges of a page: filters over a list. */
export function ChipRow<Value extends string | number>(choices: ChoicesProps<Value>) {
  return (
    <ScrollView
      horizontal
      role="group"
      aria-label={choices.label}
      showsHorizontalScrollIndicator={false}
      className="-mx-4"
      contentContainerClassName="gap-2 px-4"
      {...keyboardScrolling}
    >
      <EachChip {...choices} />
    </ScrollView>
  );
}

/** One choice out of two to four, side by side in equal widths. */
export function Segments<Value extends string | number>(choices: ChoicesProps<Value>) {
  return (
    <View
      role={choices.radio ? 'radiogroup' : 'group'}
      aria-label={choices.label}
      className="flex-row gap-1 rounded-2xl border border-border bg-surface p-1"
    >
      <EachChip
        {...choices}
        classOf={(selected) => `flex-1 px-1 ${selected ? '' : 'border-transparent bg-transparent'}`}
      />
    </View>
  );
}

interface EachChipProps<Value> extends ChoicesProps<Value> {
  classOf?: (selected: boolean) => string;
}

function EachChip<Value extends string | number>({
  options,
  value,
  onChange,
  ink,
  radio,
  classOf,
}: EachChipProps<Value>) {
  return options.map(({ value: own, ...chip }) => (
    <Chip
      key={own}
      {...chip}
      ink={ink}
      radio={radio}
      selected={own === value}
      onPress={() => onChange(own)}
      className={classOf?.(own === value)}
    />
  ));
}
