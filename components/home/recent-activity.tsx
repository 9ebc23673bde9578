import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { StatusMark } from '@/components/history/status-mark';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { SectionCard } from '@/components/ui/section-card';
import { useColors } from '@/components/ui/use-colors';
import { QUOTE_STATUS_COLORS, QUOTE_STATUS_LABELS } from '@/lib/history/status';
import type { Quotation } from '@/lib/quote/quotation';
import { quotationTitle, recommendedPrice } from '@/lib/home/dashboard';
import { formatMoney } from '@/lib/localization/region';
import type { RegionalConfig } from '@/lib/localization/types';
import type { Opens } from './tile';

interface RecentActivityProps extends Opens {
  quotations: Quotation[];
  /** For quotations that don't carry their own. */
  regionalConfig: RegionalConfig;
}

export function RecentActivity({ quotations, regionalConfig, onOpen }: RecentActivityProps) {
  const { t } = useLocalization();
  const openHistory = () => onOpen('/history');
  return (
    <SectionCard
      title={t('dashboard.recentActivity')}
      description={t('dashboard.recentDescription')}
      aside={
        <PressArea className="min-h-12 justify-center" onPress={openHistory}>
          <AppText look="caption" tone="primary" className="font-bold uppercase">
            {t('dashboard.seeAll')}
          </AppText>
        </PressArea>
      }
    >
      {quotations.length === 0 ? (
        <AppText look="caption" tone="muted" className="py-4 text-center">
          {t('dashboard.noQuotes')}
        </AppText>
      ) : (
        <View>
          {quotations.map((quotation, row) => (
            <QuotationRow
              key={row}
              quotation={quotation}
              regionalConfig={quotation.regionalConfig ?? regionalConfig}
              separated={row > 0}
              onPress={openHistory}
            />
          ))}
        </View>
      )}
    </SectionCard>
  );
}

interface QuotationRowProps {
  quotation: Quotation;
  regionalConfig: RegionalConfig;
  separated: boolean;
  onPress: () => void;
}

function QuotationRow({ quotation, regionalConfig, separated, onPress }: QuotationRowProps) {
  const { t } = useLocalization();
  const colors = useColors();
  const status = quotation.status ?? 'pendiente';
  return (
    <PressArea
      className={`min-h-16 flex-row items-center gap-3 py-2.5 ${separated ? 'border-t border-border' : ''}`}
      onPress={onPress}
    >
      <Icon name="description" size={24} color={colors.primary} />
      <View className="flex-1">
        <AppText look="label" className="capitalize" numberOfLines={1}>
          {quotationTitle(quotation, t)}
        </AppText>
        <AppText look="caption" tone="muted">
          {quotation.piezas?.length ?? 0} {t('dashboard.pieces')} · {quotation.fecha}
        </AppText>
      </View>
      <View className="items-end">
        <AppText look="label">{formatMoney(recommendedPrice(quotation), regionalConfig)}</AppText>
        <StatusMark label={QUOTE_STATUS_LABELS[status]} color={QUOTE_STATUS_COLORS[status]} />
      </View>
    </PressArea>
  );
}
