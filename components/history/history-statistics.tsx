import { memo, useMemo } from 'react';
import { ScrollView, View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { AppText } from '@/components/ui/app-text';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { useColors } from '@/components/ui/use-colors';
import { useFormats } from '@/components/ui/use-formats';
import { summarizeStatistics } from '@/lib/history/statistics';
import { normalizeRegionalConfig } from '@/lib/localization/region';
import { uiText } from '@/lib/localization/ui-text';

/** How the workshop does, over all its quotations. */
export const HistoryStatistics = memo(function HistoryStatistics() {
  const { history, settings } = useApp();
  const { money } = useFormats();
  const figures = useMemo(() => summarizeStatistics(history), [history]);
  const { currencyCode } = normalizeRegionalConfig(settings.regionalConfig);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      className="-mx-4"
      contentContainerClassName="gap-2 px-4"
      {...keyboardScrolling}
    >
      <StatCard label={uiText('Total')} value={`${figures.total}`} />
      <StatCard label={uiText('Aprobadas')} value={`${figures.approved}`} />
      <StatCard label={uiText('Entregadas')} value={`${figures.delivered}`} />
      <StatCard label={uiText('Cierre %')} value={`${figures.closingPercent}%`} />
      <StatCard label={`${uiText('Ingresos ')}${currencyCode}`} value={money(figures.income)} wide />
      <StatCard label={`${uiText('Margen Bruto ')}${currencyCode}`} value={money(figures.grossMargin)} wide accent />
    </ScrollView>
  );
});

interface StatCardProps {
  label: string;
  value: string;
  wide?: boolean;
  accent?: boolean;
}

function StatCard({ label, value, wide = false, accent = false }: StatCardProps) {
  const { primary } = useColors();
  return (
    <View
      className={`gap-0.5 rounded-2xl border border-border bg-surface px-3 py-2.5 ${wide ? 'min-w-[150px]' : 'min-w-[92px]'}`}
      style={accent ? { backgroundColor: `${primary}14`, borderColor: primary } : undefined}
    >
      <AppText look="caption" tone="muted" className="uppercase">
        {label}
      </AppText>
      <AppText look="heading" tone={accent ? 'primary' : 'foreground'} numberOfLines={1} adjustsFontSizeToFit>
        {value}
      </AppText>
    </View>
  );
}
