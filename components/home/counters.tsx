import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { formatMoney } from '@/lib/localization/region';
import type { RegionalConfig } from '@/lib/localization/types';

/** Largest type, and the length of text that still fits the wide card with it. */
const LARGEST = 22;
const FITTING_LENGTH = 11;

interface CountersProps {
  quotations: number;
  projects: number;
  quotedValue: number;
  regionalConfig: RegionalConfig;
}

export function Counters({ quotations, projects, quotedValue, regionalConfig }: CountersProps) {
  const { t } = useLocalization();
  const money = formatMoney(quotedValue, regionalConfig);
  return (
    <View className="flex-row gap-2.5">
      <Counter share={0.8} value={String(quotations)} label={t('dashboard.quotes')} />
      <Counter share={0.8} value={String(projects)} label={t('dashboard.projects')} />
      <Counter share={1.4} value={money} label={t('dashboard.quotedValue')} accent />
    </View>
  );
}

function Counter({ share, value, label, accent = false }: CounterProps) {
  const fontSize = value.length > FITTING_LENGTH ? (LARGEST * FITTING_LENGTH) / value.length : LARGEST;
  return (
    <View className="items-center rounded-2xl border border-border bg-surface px-1 py-3" style={{ flex: share }}>
      <View className="h-7 justify-center">
        <AppText
          tone={accent ? 'primary' : 'foreground'}
          className="font-extrabold"
          style={{ fontSize }}
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {value}
        </AppText>
      </View>
      <AppText look="caption" tone="muted" style={{ fontSize: 12 }} numberOfLines={1} adjustsFontSizeToFit>
        {label}
      </AppText>
    </View>
  );
}

interface CounterProps {
  share: number;
  value: string;
  label: string;
  accent?: boolean;
}
