/*
 * Shows the money side of an open quotation: what is paid as deposit and on delivery, then the
 * number of pieces, the cost and the margin. The figures come from shared helpers and are only
 * formatted here. It ends with the heading for the pieces, which cardRows places after this part
 * as rows of their own.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { getQuoteMargin, getQuotePayments } from '@/lib/history/quote-figures';
import { uiText } from '@/lib/localization/ui-text';
import { agreedDeposit } from '@/lib/quote/deposit';
import type { Quotation } from '@/lib/quote/quotation';
import { CardLabel, CardLine } from './card-parts';
import { useQuotationMoney } from './use-quotation-money';

/** How the client pays, and what the workshop earns. */
export function CardFigures({ quotation }: { quotation: Quotation }) {
  const { t } = useLocalization();
  const money = useQuotationMoney(quotation);
  // Both tiles take their amounts from this one call, so they rest on the same calculation.
  const { deposit, balance } = getQuotePayments(quotation);
  return (
    <>
      <View className="flex-row gap-3">
        <Payment label={depositLabel(quotation)} amount={money(deposit)} />
        <Payment label={uiText('Contra entrega')} amount={money(balance)} />
      </View>
      <View>
        <CardLine label={t('dashboard.pieces')} value={`${quotation.piezas?.length ?? 0}`} />
        <CardLine label={uiText('Costo estimado')} value={money(quotation.costoTotal)} />
        <CardLine label={uiText('Margen bruto')} value={money(getQuoteMargin(quotation))} />
      </View>
      <CardLabel text={uiText('PIEZAS CONFIGURADAS')} />
    </>
  );
}

/**
 * Only undefined drops the percentage: 50 gives "Anticipo 50%", and an agreed 0 still gives
 * "Anticipo 0%", which a plain truth test would hide.
 */
function depositLabel(quotation: Quotation): string {
  const { anticipoPorcentaje: percent } = agreedDeposit(quotation);
  return percent === undefined ? uiText('Anticipo') : `${uiText('Anticipo')} ${percent}%`;
}

/**
 * The amount arrives already formatted. It stays on one line and shrinks to fit, because a tile
 * has only half of the row for a long sum.
 */
function Payment({ label, amount }: { label: string; amount: string }) {
  return (
    <View className="flex-1 gap-0.5 rounded-xl border border-border bg-background p-3">
      <AppText look="caption" tone="muted">
        {label}
      </AppText>
      <AppText look="heading" numberOfLines={1} adjustsFontSizeToFit>
        {amount}
      </AppText>
    </View>
  );
}
