/*
 * Shows the cost, the recommended and the minimum price of an estimate, a tax switch, and the
 * resulting price with a share button. The figures arrive already calculated; only their
 * formatting is done here. Flipping the switch calls the hook, which picks the other price and
 * passes it back in.
 */
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { CostLine } from '@/components/ui/cost-line';
import { SectionCard } from '@/components/ui/section-card';
import { SwitchRow } from '@/components/ui/switch-row';
import { useFormats } from '@/components/ui/use-formats';
import type { QuickQuoteResult as Estimate } from '@/lib/engine/cost-types';
import { uiText } from '@/lib/localization/ui-text';
import type { QuickQuote } from './use-quick-quote';

/**
 * Picked from the hook's result, so the types follow it. The estimate is declared apart because
 * the hook's may be null, while here it must exist: render this only once both measures are given.
 */
interface QuickQuoteResultProps extends Pick<QuickQuote, 'taxed' | 'setTaxed' | 'taxedPrice' | 'price' | 'share'> {
  estimate: Estimate;
}

export function QuickQuoteResult({ estimate, taxed, setTaxed, taxedPrice, price, share }: QuickQuoteResultProps) {
  // These percentages only go into the labels. The three cost lines stay the same whether tax is
  // on or off; the switch's own label shows the taxed amount only while it is on.
  const { porcentajeUtilidad, porcentajeMinimo, porcentajeIva } = useApp().settings;
  const { t } = useLocalization();
  const { money } = useFormats();
  return (
    <SectionCard title={t('quote.summary')}>
      <CostLine tone="error" label={uiText('Costo estimado')} amount={money(estimate.costoEstimado)} />
      <CostLine
        tone="success"
        label={`${t('quote.recommendedPrice')} (${porcentajeUtilidad}%)`}
        amount={money(estimate.precioRecomendado)}
      />
      <CostLine
        tone="warning"
        label={`${t('quote.minimumPrice')} (${porcentajeMinimo}%)`}
        amount={money(estimate.precioMinimo)}
      />
      <SwitchRow
        label={`${t('quote.tax')} ${porcentajeIva}% ${taxed ? `(${money(taxedPrice)})` : ''}`}
        value={taxed}
        onValueChange={setTaxed}
      />
      <View className="items-center gap-1 rounded-xl bg-primary px-4 py-3">
        <AppText look="label" tone="onFill">
          {uiText('PRECIO ESTIMADO')}
        </AppText>
        <AppText look="title" tone="onFill" style={{ fontSize: 30, lineHeight: 38 }}>
          {money(price)}
        </AppText>
      </View>
      <Button kind="secondary" icon="share" label={t('common.share')} onPress={share} />
    </SectionCard>
  );
}
