import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';

type HeadedGroupProps = PropsWithChildren<{ title: string; description?: string }>;

/** One question of a page over its answers, where these are cards themselves. */
export function HeadedGroup({ title, description, children }: HeadedGroupProps) {
  return (
    <View className="gap-2">
      <AppText look="heading" role="heading">
        {title}
      </AppText>
      {description ? (
        <AppText look="caption" tone="muted">
          {description}
        </AppText>
      ) : null}
      {children}
    </View>
  );
}
