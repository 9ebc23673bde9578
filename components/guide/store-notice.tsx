import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { DarkPalette } from '@/components/providers/dark-palette';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import type { IconName } from '@/components/ui/icon';
import { IconTile } from '@/components/ui/icon-tile';
import { ScreenContainer } from '@/components/ui/screen-container';

interface StoreNoticeProps {
  icon: IconName;
  title: string;
  text: string;
}

/** Takes the place of what the edition of the store doesn't have; the only way from it is home. */
export function StoreNotice({ icon, title, text }: StoreNoticeProps) {
  const router = useRouter();
  return (
    <ScreenContainer edges={['top', 'bottom', 'left', 'right']} className="items-center justify-center p-5">
      <DarkPalette>
        <View className="w-full max-w-[440px] items-center gap-4 rounded-3xl border border-border bg-surface p-6">
          <IconTile icon={icon} />
          <AppText look="title" role="heading" className="text-center">
            {title}
          </AppText>
          <AppText tone="muted" className="text-center">
            {text}
          </AppText>
          <Button className="w-full" label="Volver al escritorio" onPress={() => router.replace('/(tabs)')} />
        </View>
      </DarkPalette>
    </ScreenContainer>
  );
}
