import type { ReactNode, Ref } from 'react';
import { KeyboardAvoidingView, RefreshControl, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboardScrolling } from './keyboard-scrolling';
import { RefreshButton } from './refresh-button';
import { ScreenContainer } from './screen-container';
import { ScreenHeader } from './screen-header';
import { useColors } from './use-colors';
import { useFooterInset } from './use-footer-inset';
import { usePinning } from './use-pinning';

interface ScrollPageProps {
  title: string;
  showBack?: boolean;
  /** Hears the header's back button first; gives true when it took the press. */
  onBack?: () => boolean;
  /** Scrolls away above `pinned`. */
  intro?: ReactNode;
  /** Stays at the top while the rest scrolls, as the live drawing of the piece; not in a low window. */
  pinned?: ReactNode;
  /** Stays at the bottom, above the keyboard: the button that leads on. */
  footer?: ReactNode;
  /** Keeps a strip under the title bar free, as high as a button that floats there over the screens. */
  floatingButton?: boolean;
  refreshing?: boolean;
  onRefresh?: () => unknown;
  /** Dragging leaves the keyboard open, for pages that change when a field is left. */
  keepKeyboard?: boolean;
  scrollRef?: Ref<ScrollView>;
  children: ReactNode;
}

/** A whole screen: title bar, scrolling content and footer. */
export function ScrollPage({
  title,
  showBack,
  onBack,
  intro,
  pinned,
  footer,
  floatingButton = false,
  refreshing = false,
  onRefresh,
  keepKeyboard = false,
  scrollRef,
  children,
}: ScrollPageProps) {
  const colors = useColors();
  const { bottom } = useSafeAreaInsets();
  const footerInset = useFooterInset();
  const pins = usePinning();
  // Measured from the top of the window, or the keyboard would hide as much of the footer as the status bar is high.
  return (
    <KeyboardAvoidingView behavior="padding" className="flex-1">
      <ScreenContainer>
        <ScreenHeader title={title} showBack={showBack} onBack={onBack} titleLines={floatingButton ? 1 : 2} />
        {floatingButton ? <View className="h-12" /> : null}
        <ScrollView
          ref={scrollRef}
          // Tucked under the header's edge: at a fraction of a pixel the page would show between it and the pinned child.
          className="-mt-px flex-1"
          // Never without a list: the browser would build the page anew when the window changes, and the focus would be lost.
          stickyHeaderIndices={pinned && pins ? [1] : []}
          {...keyboardScrolling}
          {...(keepKeyboard ? { keyboardDismissMode: 'none' } : {})}
          refreshControl={
            onRefresh ? (
              <RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[colors.primary]} />
            ) : undefined
          }
        >
          {/* There even when empty: Android and the browser count missing children differently. */}
          <View className={intro ? 'px-4 pt-4' : ''}>{intro}</View>
          {pinned ? <View className="bg-background px-4 pb-2 pt-3">{pinned}</View> : null}
          <View
            className={`gap-4 px-4 ${pinned ? 'pt-2' : 'pt-4'}`}
            style={{ paddingBottom: footer ? 24 : bottom + 24 }}
          >
            {onRefresh ? <RefreshButton refreshing={refreshing} onRefresh={onRefresh} /> : null}
            {children}
          </View>
        </ScrollView>
        {footer ? (
          <View className="gap-3 border-t border-border bg-surface px-4 pt-3" style={{ paddingBottom: footerInset }}>
            {footer}
          </View>
        ) : null}
      </ScreenContainer>
    </KeyboardAvoidingView>
  );
}
