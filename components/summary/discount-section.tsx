/*
 * Lets the user choose between a percentage and an amount, and type the discount's value. Both
 * kinds share the one discountText, which the parent holds. Each edit goes up through onChange as
 * a partial change, and the new terms come back down as props. A line under the field repeats the
 * value once it is above zero.
 */
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { AmountField } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { Segments } from '@/components/ui/choices';
import { formatDecimalValue } from '@/components/ui/decimal-draft';
import { DecimalField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import { useFormats } from '@/components/ui/use-formats';
import { uiText } from '@/lib/localization/ui-text';
import type { CommercialTerms } from '@/lib/quote/types';
import { readNumber } from '@/lib/records/read-number';

type Discount = Pick<CommercialTerms, 'discountKind' | 'discountText'>;

interface DiscountSectionProps {
  terms: Discount;
  /**
   * Called with one key at a time. Changing the kind sends no text, so a typed 10 can turn from
   * 10% into an amount of 10.
   */
  onChange: (changes: Partial<Discount>) => void;
}

/** The value as typed; what the totals really take off stands among the costs. */
export function DiscountSection({ terms: { discountKind, discountText }, onChange }: DiscountSectionProps) {
  const { t } = useLocalization();
  const { currencyCode } = useApp().settings.regionalConfig;
  const { money } = useFormats();
  // Any kind other than porcentaje is handled as an amount.
  const isPercent = discountKind === 'porcentaje';
  // The number read from the text feeds the percentage field and the line below it; the amount
  // field works on the text itself.
  const value = readNumber(discountText);
  // Empty text is passed to the percentage field as null, which keeps "nothing entered" apart from
  // a typed 0. The closing line prints a percentage as typed, so "10" gives "10%", but formats an
  // amount as money.
  return (
    <SectionCard title={t('document.discount')}>
      <Segments
        label={t('document.discount')}
        options={[
          { value: 'porcentaje', label: '%' },
          { value: 'monto', label: `${currencyCode}${uiText(' Monto')}` },
        ]}
        value={discountKind}
        onChange={(kind) => onChange({ discountKind: kind })}
      />
      {isPercent ? (
        <DecimalField
          label={uiText('Porcentaje del descuento')}
          suffix="%"
          placeholder={uiText('Ej: 10')}
          value={discountText === '' ? null : value}
          onValueChange={(percent) => onChange({ discountText: formatDecimalValue(percent) })}
        />
      ) : (
        <AmountField
          label={uiText('Monto del descuento')}
          placeholder={uiText('Ej: 500')}
          value={discountText}
          onChangeText={(text) => onChange({ discountText: text })}
        />
      )}
      {value > 0 ? (
        <AppText look="label" tone="error">
          {`${t('document.discount')}: ${isPercent ? `${discountText}%` : money(value)}`}
        </AppText>
      ) : null}
    </SectionCard>
  );
}
