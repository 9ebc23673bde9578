import { Image, View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import type { Opens } from './tile';

export function GuideBar({ onOpen }: Opens) {
  const colors = useColors();
  return (
    <PressArea
      className="min-h-16 flex-row items-center gap-3 rounded-2xl border border-border bg-surface px-4 py-3"
      onPress={() => onOpen('/erp-guide')}
    >
      <Image
        source={require('@/assets/images/icon.png')}
        style={{ width: 32, height: 32, borderRadius: 9 }}
        accessible={false}
      />
      <View className="flex-1">
        <AppText look="label">Guía y ayuda de TOLVARINESCA ERP</AppText>
        <AppText look="caption" tone="muted">
          Configuración, cotización, compras y respaldos.
        </AppText>
      </View>
      <Icon name="help-outline" size={24} color={colors.primary} />
    </PressArea>
  );
}
