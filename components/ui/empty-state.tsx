import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { AppText } from './app-text';
import { Icon, type IconName } from './icon';
import { useColors } from './use-colors';

type EmptyStateProps = PropsWithChildren<{ icon: IconName; title: string; text?: string }>;

/** A list without entries; its children are the way out, as a button that makes the first one. */
export function EmptyState({ icon, title, text, children }: EmptyStateProps) {
  const colors = useColors();
  return (
    <View className="items-center gap-2 px-6 py-10">
      <Icon name={icon} size={44} color={colors.muted} />
      <AppText look="heading" className="text-center">
        {title}
      </AppText>
      {text ? (
        <AppText tone="muted" className="text-center">
          {text}
        </AppText>
      ) : null}
      {children ? <View className="mt-3 w-full">{children}</View> : null}
    </View>
  );
}
