/*
 * Draws one pressable option of a radio group, marked by its border colour, a check icon and its
 * accessibility state. The group role and the choice itself belong to the parent.
 */
import { Text, View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { checkedState } from '@/components/ui/pressed-state';
import { useColors } from '@/components/ui/use-colors';

interface RadioCardProps {
  title: string;
  subtitle: string;
  /**
   * Left out for options without a picture, such as the units.
   */
  flag?: string;
  selected: boolean;
  /**
   * `unknown` lets a caller pass a setter whatever it returns; the result isn't used here.
   */
  onPress: () => unknown;
}

export function RadioCard({ title, subtitle, flag, selected, onPress }: RadioCardProps) {
  const { primary, border } = useColors();
  // The border is there in both states and only changes colour, so selecting a card doesn't shift
  // its content.
  return (
    <PressArea
      aria-label={`${title} — ${subtitle}`}
      {...checkedState(selected)}
      onPress={onPress}
      className="min-h-12 flex-row items-center gap-3 rounded-xl border bg-surface px-3 py-2"
      style={{ borderColor: selected ? primary : border }}
    >
      {flag ? (
        <Text aria-hidden className="text-2xl text-foreground">
          {flag}
        </Text>
      ) : null}
      <View className="flex-1">
        <AppText look="label">{title}</AppText>
        <AppText look="caption" tone="muted">
          {subtitle}
        </AppText>
      </View>
      {selected ? <Icon name="check-circle" size={22} color={primary} /> : null}
    </PressArea>
  );
}
