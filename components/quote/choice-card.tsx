import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';

interface ChoiceCardProps {
  title: string;
  description?: string;
  icon: IconName;
  /** "#" and six digits: each series has a colour of its own. */
  color: string;
  onPress: () => unknown;
  /** Stands out among its neighbours. */
  accented?: boolean;
  /** Given for a card that opens further choices beneath it. */
  expanded?: boolean;
  /** One of the further choices. */
  inner?: boolean;
  /** Stands in the place of something that isn't there yet. */
  dashed?: boolean;
}

/** A line or a product: it leads to the next step, or to its further choices. */
export function ChoiceCard({
  title,
  description,
  icon,
  color,
  onPress,
  accented = false,
  expanded,
  inner = false,
  dashed = false,
}: ChoiceCardProps) {
  const colors = useColors();
  const strong = accented || expanded;
  const arrow = expanded === undefined ? 'chevron-right' : expanded ? 'expand-less' : 'expand-more';
  return (
    <PressArea
      aria-label={description ? `${title}. ${description}` : title}
      aria-expanded={expanded}
      onPress={onPress}
      className={`flex-row items-center gap-3 rounded-2xl border px-4 ${inner ? 'ml-6 min-h-14 py-2' : 'min-h-[72px] py-3'} ${dashed ? 'border-dashed' : ''}`}
      style={{ borderColor: `${color}${strong ? '' : '55'}`, backgroundColor: `${color}${strong ? '1F' : '0D'}` }}
    >
      <View
        className={`items-center justify-center rounded-xl ${inner ? 'h-8 w-8' : 'h-11 w-11'}`}
        style={{ backgroundColor: `${color}26` }}
      >
        <Icon name={icon} size={inner ? 20 : 24} color={color} />
      </View>
      <View className="flex-1 gap-0.5">
        <AppText look={inner ? 'label' : 'heading'}>{title}</AppText>
        {description ? (
          <AppText look="caption" tone="muted">
            {description}
          </AppText>
        ) : null}
      </View>
      <Icon name={arrow} size={24} color={colors.muted} />
    </PressArea>
  );
}
