import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import type { IconName } from '@/components/ui/icon';
import { IconTile } from '@/components/ui/icon-tile';

type AccountNoticeProps = PropsWithChildren<{ icon?: IconName; title: string; text: string; danger?: boolean }>;

/** A card that says how the account stands or what a step means; its children are what can be done about it. */
export function AccountNotice({ icon, title, text, danger = false, children }: AccountNoticeProps) {
  return (
    <View className={`gap-3 rounded-2xl border bg-surface p-4 ${danger ? 'border-error' : 'border-border'}`}>
      {icon ? <IconTile icon={icon} danger={danger} /> : null}
      <AppText look="heading" tone={danger ? 'error' : 'foreground'} role="heading">
        {title}
      </AppText>
      <AppText tone="muted">{text}</AppText>
      {children}
    </View>
  );
}
