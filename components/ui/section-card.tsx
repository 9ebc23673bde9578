import type { PropsWithChildren, ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from './app-text';
import { Icon, type IconName } from './icon';
import { useColors } from './use-colors';

type SectionCardProps = PropsWithChildren<{
  icon?: IconName;
  title?: string;
  description?: string;
  /** At the right of the title: a count, a link, a small button. */
  aside?: ReactNode;
}>;

/** One group of a page: its title, a line about it, and its controls. */
export function SectionCard({ icon, title, description, aside, children }: SectionCardProps) {
  const { primary } = useColors();
  return (
    <View className="gap-3 rounded-2xl border border-border bg-surface p-4">
      {title || aside ? (
        <View className="flex-row items-center gap-3">
          {icon ? <Icon name={icon} size={28} color={primary} /> : null}
          <View className="flex-1 gap-0.5">
            {title ? (
              <AppText look="heading" role="heading">
                {title}
              </AppText>
            ) : null}
            {description ? (
              <AppText look="caption" tone="muted">
                {description}
              </AppText>
            ) : null}
          </View>
          {aside}
        </View>
      ) : null}
      {children}
    </View>
  );
}
