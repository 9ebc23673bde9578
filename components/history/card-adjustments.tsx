/*
 * Lists the extra concepts with a plus sign, the discount with a minus sign and the client's notes
 * in a box of their own. The amounts are shown as stored, and no total is worked out here. When
 * all three are absent the component returns null, so its heading doesn't stand alone.
 */
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { uiText } from '@/lib/localization/ui-text';
import type { Quotation } from '@/lib/quote/quotation';
import { CardLabel, CardLine } from './card-parts';
import { useQuotationMoney } from './use-quotation-money';

/** What was agreed with the client beside the pieces; nothing without such terms. */
export function CardAdjustments({ quotation }: { quotation: Quotation }) {
  useTextsFollowLanguage();
  const money = useQuotationMoney(quotation);
  const { notasCliente } = quotation;
  // Earlier versions stored null for what a quotation doesn't have.
  const concepts = quotation.conceptosAdicionales ?? [];
  // A discount counts only above zero, so a missing, null, zero or negative one gives no line.
  const discount = quotation.descuentoMonto ?? 0;
  // Notes made of spaces alone trim to an empty string and count as none.
  const notes = notasCliente?.trim();
  if (concepts.length === 0 && !(discount > 0) && !notes) return null;
  return (
    <>
      <CardLabel text={uiText('AJUSTES DE LA COTIZACIÓN')} />
      <View>
        {concepts.map(({ concepto, monto }, index) => (
          <CardLine key={index} label={concepto} value={`+${money(monto)}`} />
        ))}
        {discount > 0 ? <CardLine label={discountLabel(quotation)} value={`-${money(discount)}`} tone="error" /> : null}
      </View>
      {notes ? (
        <View className="gap-1 rounded-xl border border-border bg-background p-3">
          <AppText look="caption" tone="muted" className="font-bold uppercase">
            {uiText('Notas para el cliente')}
          </AppText>
          <AppText>{notes}</AppText>
        </View>
      ) : null}
    </>
  );
}

/**
 * The percentage is only part of the label, as in "Descuento (10%)"; the amount beside it comes
 * from descuentoMonto and isn't derived from it.
 */
const discountLabel = ({ descuentoTipo, descuentoValor = 0 }: Quotation): string =>
  descuentoTipo === 'porcentaje' ? `Descuento (${descuentoValor}%)` : uiText('Descuento');
