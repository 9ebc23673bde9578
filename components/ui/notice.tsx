/*
 * Draws a tinted box whose tone picks the colour, the default icon and whether screen readers
 * announce it.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from './app-text';
import { Icon, type IconName } from './icon';
import { useColors } from './use-colors';

/**
 * The keys are also the permitted tones, and each must be a colour name that useColors knows.
 */
const ICONS = { primary: 'info-outline', success: 'check-circle', warning: 'error-outline', error: 'error' } as const;

interface NoticeProps {
  title?: string;
  text?: ReactNode;
  tone?: keyof typeof ICONS;
  icon?: IconName;
}

/** Something to know before going on. Warnings and errors are read out when they appear. */
export function Notice({ title, text, tone = 'primary', icon = ICONS[tone] }: NoticeProps) {
  // Must be a six-digit hex colour, since the style below appends two alpha digits: 55 is 85 of
  // 255, about a third, and 12 is 18 of 255, about 7 %.
  const color = useColors()[tone];
  return (
    <View
      role={tone === 'primary' ? undefined : 'alert'}
      aria-live={tone === 'primary' ? undefined : 'polite'}
      className="flex-row gap-3 rounded-2xl border p-3"
      style={{ borderColor: `${color}55`, backgroundColor: `${color}12` }}
    >
      <Icon name={icon} size={22} color={color} />
      <View className="flex-1 gap-0.5">
        {title ? <AppText look="label">{title}</AppText> : null}
        {text ? <AppText look="caption">{text}</AppText> : null}
      </View>
    </View>
  );
}
