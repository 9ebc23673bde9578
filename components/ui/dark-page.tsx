/*
 * Wraps a whole screen in the dark palette, whatever theme surrounds it. The header stands outside
 * the scroll view, so the title and the way back stay in place while the children scroll. Both lie
 * within the view that makes room for the keyboard, and there the scroll view gives up the height.
 */
import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { DarkPalette } from '@/components/providers/dark-palette';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from './app-text';
import { IconButton } from './icon-button';
import { keyboardScrolling } from './keyboard-scrolling';
import { ScreenContainer } from './screen-container';
import { useGoBack } from './use-go-back';

type DarkPageProps = PropsWithChildren<{
  /** A small line in capitals over the title. */
  eyebrow: string;
  title: string;
  /** Of the back button, where the screen is Spanish in every language. */
  backLabel?: string;
}>;

/** A whole screen that is dark in both themes: header and scrolling content. */
export function DarkPage({ eyebrow, title, backLabel, children }: DarkPageProps) {
  // The provider has to enclose all the rest, since a palette set by it reaches only what is drawn
  // inside.
  return (
    <DarkPalette>
      <KeyboardAvoidingView behavior="padding" className="flex-1">
        <ScreenContainer edges={['top', 'right', 'bottom', 'left']}>
          <DarkHeader eyebrow={eyebrow} title={title} backLabel={backLabel} />
          <ScrollView
            {...keyboardScrolling}
            showsVerticalScrollIndicator={false}
            className="flex-1"
            contentContainerClassName="grow gap-4 p-4"
          >
            {children}
          </ScrollView>
        </ScreenContainer>
      </KeyboardAvoidingView>
    </DarkPalette>
  );
}

/**
 * Drawn below DarkPalette, so its hooks run inside that provider; those called in DarkPage itself
 * would run outside it. An omitted backLabel falls back to the translated word, but an empty one
 * would be kept.
 */
function DarkHeader({ eyebrow, title, backLabel }: Omit<DarkPageProps, 'children'>) {
  const { t } = useLocalization();
  const goBack = useGoBack();
  return (
    <View className="flex-row items-center gap-1 border-b border-border px-2 py-2">
      <IconButton icon="arrow-back-ios-new" label={backLabel ?? t('common.back')} onPress={goBack} />
      <View className="flex-1">
        <AppText look="eyebrow" tone="primary">
          {eyebrow}
        </AppText>
        <AppText look="title" role="heading">
          {title}
        </AppText>
      </View>
    </View>
  );
}
