import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import type { IconName } from '@/components/ui/icon';
import { IconTile } from '@/components/ui/icon-tile';

interface HeroCardProps {
  icon: IconName;
  title: string;
  text: string;
}

/** What a guide is for. */
export const HeroCard = ({ icon, title, text }: HeroCardProps) => (
  <View className="gap-3 rounded-2xl border border-border bg-surface p-4">
    <IconTile icon={icon} />
    <AppText look="title">{title}</AppText>
    <AppText tone="muted">{text}</AppText>
  </View>
);
