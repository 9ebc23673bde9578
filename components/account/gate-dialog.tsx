import type { PropsWithChildren } from 'react';
import { DarkPalette } from '@/components/providers/dark-palette';
import { AppText } from '@/components/ui/app-text';
import { CardDialog } from '@/components/ui/card-dialog';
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
  return (
    <DarkPalette>
      <CardDialog visible={visible} label={title} onClose={onClose}>
        <IconTile icon={icon} />
        <AppText look="eyebrow" tone="primary">
          {eyebrow}
        </AppText>
        <AppText look="title" role="heading">
          {title}
        </AppText>
        {children}
      </CardDialog>
    </DarkPalette>
  );
}
