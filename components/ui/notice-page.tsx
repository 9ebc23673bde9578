/*
 * Builds a whole screen from its props alone: icon, heading, explanation and one button that hands
 * its press to the caller. It holds no state, so where the way out leads is for the caller to
 * decide.
 */
import { ScrollView, View } from 'react-native';
import { DarkPalette } from '@/components/providers/dark-palette';
import { AppText } from './app-text';
import { Button } from './button';
import type { IconName } from './icon';
import { IconTile } from './icon-tile';
import { ScreenContainer } from './screen-container';

interface NoticePageProps {
  icon: IconName;
  title: string;
  text: string;
  buttonLabel: string;
  onPress: () => void;
}

/** A screen with one always dark card: why there is nothing to do here, and the way out. */
export function NoticePage({ icon, title, text, buttonLabel, onPress }: NoticePageProps) {
  // DarkPalette sits inside ScreenContainer, so the screen around the card keeps the palette of
  // its surroundings. The bottom edge is named because ScreenContainer leaves it out by default.
  return (
    <ScreenContainer edges={['top', 'right', 'bottom', 'left']}>
      <ScrollView contentContainerClassName="grow p-4">
        <DarkPalette>
          <View className="grow items-center justify-center gap-4 rounded-2xl border border-border bg-surface p-6">
            <IconTile icon={icon} />
            <AppText look="title" role="heading" className="text-center">
              {title}
            </AppText>
            <AppText tone="muted" className="text-center">
              {text}
            </AppText>
            <Button label={buttonLabel} onPress={onPress} className="self-stretch" />
          </View>
        </DarkPalette>
      </ScrollView>
    </ScreenContainer>
  );
}
