import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DarkPalette } from '@/components/providers/dark-palette';
import { AppModal } from '@/components/ui/app-modal';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { Notice } from '@/components/ui/notice';
import { useColors } from '@/components/ui/use-colors';
import { NoticeCopy } from './notice-copy';

const TITLE = 'Aportación voluntaria a referencias nacionales de costos';

type NoticeDialogProps = PropsWithChildren<{
  visible: boolean;
  animation: 'fade' | 'slide';
  /** A small line in capitals over the title. */
  eyebrow: string;
  /** The back button calls it. */
  onClose: () => void;
  /** At the right of the title. */
  closeButton?: ReactNode;
  /** Why the last decision came to nothing; stands over the buttons, where it is seen however far the notice scrolls. */
  failure?: string;
  actions: ReactNode;
}>;

/** The notice with what there is to decide, over the whole app: it scrolls between its title and its buttons. */
export function NoticeDialog({ visible, animation, onClose, children, ...frame }: NoticeDialogProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <DarkPalette>
      <AppModal visible={visible} label={TITLE} onClose={onClose} animation={animation}>
        <View className="flex-1 items-center justify-center px-3" style={{ paddingTop: top, paddingBottom: bottom }}>
          <View
            className="w-full max-w-[620px] shrink rounded-3xl border border-border bg-surface"
            style={{ maxHeight: '92%' }}
          >
            <NoticeHeader {...frame} />
            <ScrollView className="shrink grow-0" contentContainerClassName="gap-4 p-4">
              <NoticeCopy />
              {children}
            </ScrollView>
            <View className="gap-2 border-t border-border p-4">
              {frame.failure ? <Notice tone="error" text={frame.failure} /> : null}
              {frame.actions}
            </View>
          </View>
        </View>
      </AppModal>
    </DarkPalette>
  );
}

function NoticeHeader({ eyebrow, closeButton }: Pick<NoticeDialogProps, 'eyebrow' | 'closeButton'>) {
  const { primary } = useColors();
  return (
    <View className="flex-row items-start gap-3 border-b border-border p-4">
      <Icon name="privacy-tip" size={28} color={primary} />
      <View className="flex-1 gap-0.5">
        <AppText look="eyebrow" tone="primary">
          {eyebrow}
        </AppText>
        <AppText look="heading" role="heading">
          {TITLE}
        </AppText>
      </View>
      {closeButton}
    </View>
  );
}
