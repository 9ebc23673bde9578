import type { PropsWithChildren } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DarkPalette } from '@/components/providers/dark-palette';
import { AppModal } from '@/components/ui/app-modal';
import { AppText } from '@/components/ui/app-text';
import type { IconName } from '@/components/ui/icon';
import { IconTile } from '@/components/ui/icon-tile';

type GateDialogProps = PropsWithChildren<{
  visible: boolean;
  icon: IconName;
  /** A small line in capitals over the title. */
  eyebrow: string;
  title: string;
  /** The back button calls it too. */
  onClose: () => void;
}>;

/** A dialog of the server account that lies over the whole app: dark in both themes, one card in the middle. */
export function GateDialog({ visible, icon, eyebrow, title, onClose, children }: GateDialogProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <DarkPalette>
      <AppModal visible={visible} label={title} onClose={onClose}>
        <ScrollView
          contentContainerClassName="grow items-center justify-center px-5"
          contentContainerStyle={{ paddingTop: top + 12, paddingBottom: bottom + 12 }}
        >
          <View className="w-full max-w-[440px] gap-3 rounded-3xl border border-border bg-surface p-5">
            <IconTile icon={icon} />
            <AppText look="eyebrow" tone="primary">
              {eyebrow}
            </AppText>
            <AppText look="title" role="heading">
              {title}
            </AppText>
            {children}
          </View>
        </ScrollView>
      </AppModal>
    </DarkPalette>
  );
}
