import type { PropsWithChildren, ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppModal } from './app-modal';
import { AppText } from './app-text';
import { Blocker } from './blocker';
import { IconButton } from './icon-button';
import { keyboardScrolling } from './keyboard-scrolling';
import { Notice } from './notice';
import { useFooterInset } from './use-footer-inset';

export type BottomSheetProps = PropsWithChildren<{
  visible: boolean;
  title: string;
  subtitle?: string;
  onClose: () => void;
  /** Spoken label of the close button, when "Cerrar" doesn't say enough. */
  closeLabel?: string;
  /** A tap above the sheet closes it; not for sheets in which something is typed. */
  outsideCloses?: boolean;
  /** The children scroll by themselves, as a long list does. */
  ownScrolling?: boolean;
  /** Why the last press came to nothing; stands over the buttons, where it is seen however far the content scrolls. */
  failure?: string;
  /** What is still to be done before the buttons can be used. */
  blocker?: string | null;
  /** The buttons, side by side under the scrolling content. */
  actions?: ReactNode;
}>;

/** A sheet from the bottom of the screen that stays above the keyboard and scrolls when it is long. */
export function BottomSheet({
  visible,
  title,
  subtitle,
  onClose,
  closeLabel,
  outsideCloses,
  ownScrolling = false,
  failure,
  blocker,
  actions,
  children,
}: BottomSheetProps) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const footerInset = useFooterInset();
  return (
    <AppModal visible={visible} label={title} onClose={onClose} animation="slide" outsideCloses={outsideCloses}>
      <KeyboardAvoidingView
        behavior="padding"
        pointerEvents={visible ? 'box-none' : undefined}
        className="flex-1 justify-end"
        style={{ paddingTop: top + 24 }}
      >
        <View
          className="max-h-full shrink rounded-t-3xl border-t border-border bg-background pt-2"
          style={{ paddingBottom: footerInset }}
        >
          <View className="flex-row items-start gap-2 pb-2 pl-5 pr-2">
            <View className="flex-1 gap-0.5 pt-2">
              <AppText look="title" role="heading">
                {title}
              </AppText>
              {subtitle ? (
                <AppText look="caption" tone="muted">
                  {subtitle}
                </AppText>
              ) : null}
            </View>
            <IconButton icon="close" label={closeLabel ?? t('common.close')} onPress={onClose} />
          </View>
          {ownScrolling ? (
            children
          ) : (
            <ScrollView
              className="shrink grow-0"
              contentContainerClassName="gap-4 px-5 pb-4 pt-1"
              {...keyboardScrolling}
            >
              {children}
            </ScrollView>
          )}
          {failure ? (
            <View className="px-5 py-2">
              <Notice tone="error" text={failure} />
            </View>
          ) : null}
          {actions ? (
            <View className="gap-2 border-t border-border px-5 pt-3">
              <Blocker text={blocker} />
              <View className="flex-row gap-3">{actions}</View>
            </View>
          ) : null}
        </View>
      </KeyboardAvoidingView>
    </AppModal>
  );
}
