/*
 * Frames a catalogue entry: an optional icon beside the family, title and text, and the caller's
 * children below them across the full width. Parts that aren't given are not rendered, so they
 * leave no gap.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { FixedDarkFills } from '@/components/ui/theme';
import { useColors } from '@/components/ui/use-colors';

type CatalogCardProps = PropsWithChildren<{
  icon?: IconName;
  /** Over the title, in capitals. */
  family?: string;
  title?: string;
  /**
   * The one required part; a card without icon, family and title still shows it.
   */
  text: string;
}>;

/**
 * The optional parts are tested for truth, so an empty string counts as absent. The family is
 * capitalised here and can be passed in its usual spelling: "Serie" shows as "SERIE".
 */
export function CatalogCard({ icon, family, title, text, children }: CatalogCardProps) {
  const { primary } = useColors();
  return (
    <View className="gap-3 rounded-2xl border border-border bg-surface p-4">
      <View className="flex-row gap-3">
        {icon ? (
          <View
            className="h-11 w-11 items-center justify-center rounded-xl"
            style={{ backgroundColor: FixedDarkFills.primary }}
          >
            <Icon name={icon} size={24} color={primary} />
          </View>
        ) : null}
        <View className="flex-1 gap-1">
          {family ? (
            <AppText look="caption" tone="primary" className="font-bold">
              {family.toUpperCase()}
            </AppText>
          ) : null}
          {title ? (
            <AppText look="heading" role="heading">
              {title}
            </AppText>
          ) : null}
          <AppText look="caption" tone="muted">
            {text}
          </AppText>
        </View>
      </View>
      {children}
    </View>
  );
}
