import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { IconButton } from '@/components/ui/icon-button';
import { SectionCard } from '@/components/ui/section-card';
import { SwitchRow } from '@/components/ui/switch-row';
import { useFormats } from '@/components/ui/use-formats';
import type { MosquitoNetCalc } from '@/lib/engine/cost-types';
import { uiText } from '@/lib/localization/ui-text';

interface MosquitoNetSectionProps {
  /** Nets of one unit; 0 for none. */
  count: number;
  /** Absent while the piece is not calculated. */
  net: MosquitoNetCalc | null;
  /** For all units. */
  cost: number;
  onChange: (count: number) => void;
}

export function MosquitoNetSection({ count, net, cost, onChange }: MosquitoNetSectionProps) {
  const { t } = useLocalization();
  const { measure, money } = useFormats();
  return (
    <SectionCard>
      <SwitchRow label={uiText('Mosquitero')} value={count > 0} onValueChange={(on) => onChange(on ? 1 : 0)} />
      {count > 0 && net ? (
        <>
          <View className="flex-row items-center gap-1">
            <AppText className="flex-1">{`${t('document.quantity')}:`}</AppText>
            <IconButton
              icon="remove"
              tone="primary"
              label={uiText('Disminuir mosquiteros')}
              disabled={count <= 1}
              onPress={() => onChange(count - 1)}
            />
            <AppText look="heading" className="min-w-8 text-center">
              {count}
            </AppText>
            <IconButton
              icon="add"
              tone="primary"
              label={uiText('Aumentar mosquiteros')}
              onPress={() => onChange(count + 1)}
            />
          </View>
          <AppText tone="muted">
            {`${measure(net.ancho)} × ${measure(net.alto)} = ${((net.ancho * net.alto) / 10_000).toFixed(2)} m²`}
          </AppText>
          <AppText look="heading" tone="primary">
            {money(cost)}
          </AppText>
        </>
      ) : null}
    </SectionCard>
  );
}
