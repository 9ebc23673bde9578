import { Text, View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { themeColors } from '@/components/ui/theme';
import type { Opens } from './tile';

/** The deep blue carries white text in both schemes; the dark scheme's own primary colour is too light for it. */
const FILL = themeColors.primary.light;

export function NewQuotationCard({ onOpen }: Opens) {
  const { t } = useLocalization();
  return (
    <PressArea
      aria-label={t('dashboard.newQuote')}
      className="gap-3 rounded-3xl p-5"
      style={{ backgroundColor: FILL }}
      onPress={() => onOpen('/quote/client-data')}
    >
      <View className="flex-row items-center justify-between">
        <Icon name="post-add" size={32} color="#FFFFFF" />
        <View className="rounded-full bg-white/15 px-3 py-1">
          <Text className="text-[13px] font-bold uppercase text-white">{t('dashboard.primaryAction')}</Text>
        </View>
      </View>
      <View className="flex-row items-end gap-4">
        <View className="flex-1 gap-1">
          <Text className="text-2xl font-extrabold text-white">{t('dashboard.newQuote')}</Text>
          <Text className="text-sm leading-5 text-white">{t('dashboard.newQuoteDescription')}</Text>
        </View>
        <View className="h-12 w-12 items-center justify-center rounded-full bg-white">
          <Icon name="arrow-forward" size={26} color={FILL} />
        </View>
      </View>
    </PressArea>
  );
}
