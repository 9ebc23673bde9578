import type { ComponentProps } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppModal } from './app-modal';

/** One card in the middle of the darkened screen. It scrolls in a low window: in a browser no back button closes it. */
export function CardDialog({ visible, children, ...modal }: ComponentProps<typeof AppModal>) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <AppModal visible={visible} {...modal}>
      <View
        pointerEvents={visible ? 'box-none' : undefined}
        className="flex-1 items-center justify-center px-5"
        style={{ paddingTop: top + 12, paddingBottom: bottom + 12 }}
      >
        <View className="w-full max-w-[440px] shrink overflow-hidden rounded-3xl border border-border bg-surface">
          <ScrollView className="shrink grow-0" contentContainerClassName="gap-3 p-5">
            {children}
          </ScrollView>
        </View>
      </View>
    </AppModal>
  );
}
