import type { Href } from 'expo-router';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { useLeastWidth } from '@/components/ui/use-least-width';

/** What every section of the home screen is handed: how to open another screen. */
export interface Opens {
  onOpen: (path: Href) => void;
}

interface TileProps extends Opens {
  icon: IconName;
  title: string;
  path: Href;
}

/** The icon over its title, three to a row; where the longest word wouldn't fit, two. */
export function TallTile({ icon, title, subtitle, path, onOpen }: TileProps & { subtitle?: string }) {
  const colors = useColors();
  const leastWidth = useLeastWidth(102);
  return (
    <PressArea
      className="min-h-[92px] flex-1 items-center justify-center gap-1.5 rounded-2xl border border-border bg-surface px-1 py-3"
      style={leastWidth}
      onPress={() => onOpen(path)}
    >
      <Icon name={icon} size={26} color={colors.primary} />
      <AppText look="caption" className="text-center font-bold" numberOfLines={2}>
        {title}
      </AppText>
      {subtitle ? (
        <AppText look="caption" tone="muted" className="text-center" numberOfLines={2}>
          {subtitle}
        </AppText>
      ) : null}
    </PressArea>
  );
}

/** Icon, title and arrow in one line, two tiles to a row; where the longest title wouldn't fit, one. */
export function WideTile({ icon, title, arrow, path, onOpen }: TileProps & { arrow: IconName }) {
  const colors = useColors();
  const leastWidth = useLeastWidth(150);
  return (
    <PressArea
      className="min-h-14 grow basis-[40%] flex-row items-center gap-2 rounded-2xl border border-border bg-surface px-3 py-2"
      style={leastWidth}
      onPress={() => onOpen(path)}
    >
      <Icon name={icon} size={22} color={colors.primary} />
      <AppText look="label" className="flex-1" numberOfLines={2}>
        {title}
      </AppText>
      <Icon name={arrow} size={16} color={colors.muted} />
    </PressArea>
  );
}

export function WideTiles({ children }: PropsWithChildren) {
  return <View className="flex-row flex-wrap gap-2.5">{children}</View>;
}
