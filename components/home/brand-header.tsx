import type { PropsWithChildren } from 'react';
import { Image, Text, View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { IconButton } from '@/components/ui/icon-button';
import { uiText } from '@/lib/localization/ui-text';
import type { Opens } from './tile';

const ONLINE = '#27C483';
const OFFLINE = '#EF4444';

export function BrandHeader({ online, onOpen }: Opens & { online: boolean }) {
  const { t } = useLocalization();
  return (
    <View className="flex-row items-center gap-2">
      <Image
        source={require('@/assets/images/icon.png')}
        style={{ width: 44, height: 44, borderRadius: 12 }}
        accessible={false}
      />
      <View className="flex-1">
        <AppText className="font-extrabold" style={{ fontSize: 15 }}>
          TOLVARINESCA <Text className="text-primary">ERP</Text>
        </AppText>
        <View className="flex-row items-center gap-1.5">
          <View className="h-2 w-2 rounded-full" style={{ backgroundColor: online ? ONLINE : OFFLINE }} />
          <AppText look="caption" tone="muted">
            {t(online ? 'dashboard.connected' : 'dashboard.offline')}
          </AppText>
        </View>
      </View>
      <Square>
        <IconButton icon="manage-accounts" tone="primary" label={uiText('Cuenta')} onPress={() => onOpen('/account')} />
      </Square>
      <Square>
        <IconButton icon="settings" label={t('common.settings')} onPress={() => onOpen('/settings')} />
      </Square>
    </View>
  );
}

function Square({ children }: PropsWithChildren) {
  return <View className="rounded-2xl border border-border bg-surface">{children}</View>;
}
