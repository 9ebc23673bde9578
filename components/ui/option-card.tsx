import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from './app-text';
import { Icon, type IconName } from './icon';
import { PressArea } from './press-area';
import { pressedState } from './pressed-state';
import type { ThemeToken } from './theme';
import { useColors } from './use-colors';

interface OptionCardProps {
  title: string;
  description?: string;
  icon?: IconName;
  /** In place of the icon: a swatch, a small drawing. */
  picture?: ReactNode;
  onPress: () => unknown;
  /** Given for a choice that stays on the page; without it the card leads on and shows an arrow. */
  selected?: boolean;
  tone?: ThemeToken;
}

/** One choice of a page, as wide as the page: a product line, a product, a document. */
export function OptionCard({
  title,
  description,
  icon,
  picture,
  onPress,
  selected,
  tone = 'primary',
}: OptionCardProps) {
  const colors = useColors();
  const color = colors[tone];
  const leadsOn = selected === undefined;
  return (
    <PressArea
      aria-label={description ? `${title}. ${description}` : title}
      {...(leadsOn ? {} : pressedState(selected))}
      onPress={onPress}
      className="min-h-[72px] flex-row items-center gap-3 rounded-2xl border bg-surface px-4 py-3 disabled:opacity-50"
      style={selected ? { borderColor: color, backgroundColor: `${color}14` } : { borderColor: colors.border }}
    >
      {picture ??
        (icon ? (
          <View
            className="h-11 w-11 items-center justify-center rounded-full"
            style={{ backgroundColor: `${color}18` }}
          >
            <Icon name={icon} size={24} color={color} />
          </View>
        ) : null)}
      <View className="flex-1 gap-0.5">
        <AppText look="heading">{title}</AppText>
        {description ? (
          <AppText look="caption" tone="muted">
            {description}
          </AppText>
        ) : null}
      </View>
      {leadsOn ? <Icon name="chevron-right" size={24} color={colors.muted} /> : null}
      {selected ? <Icon name="check-circle" size={24} color={color} /> : null}
    </PressArea>
  );
}
