import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { FigureTile } from '@/components/ui/figure-tile';
import { useColors } from '@/components/ui/use-colors';
import { formatMoney } from '@/lib/localization/region';
import type { RegionalConfig } from '@/lib/localization/types';

interface CountersProps {
  quotations: number;
  projects: number;
  quotedValue: number;
  regionalConfig: RegionalConfig;
}

export function Counters({ quotations, projects, quotedValue, regionalConfig }: CountersProps) {
  const { t } = useLocalization();
  const { primary } = useColors();
  const money = formatMoney(quotedValue, regionalConfig);
  return (
    <View className="flex-row gap-2.5">
      <FigureTile className="flex-[0.8] px-1" value={String(quotations)} label={t('dashboard.quotes')} />
      <FigureTile className="flex-[0.8] px-1" value={String(projects)} label={t('dashboard.projects')} />
      <FigureTile className="flex-[1.4] px-1" value={money} label={t('dashboard.quotedValue')} color={primary} />
    </View>
  );
}
