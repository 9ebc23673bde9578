/*
 * Draws the price and percentage inputs of the settings screen on top of the settings draft. A
 * typed text goes through the draft hooks and comes back as the field's value, so nothing here
 * stores a setting.
 */
import { AmountField } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { DecimalField } from '@/components/ui/field';
import { emptiedAmount, type DraftAmount, type DraftPercentage } from '@/lib/settings/settings-draft';
import { useDraftAmount, useDraftPercentage, useDraftRegion } from '../settings-draft';

/**
 * One row of a price list; its `field` names the draft entry it edits and also serves as the React
 * key, so a list can't hold the same field twice.
 */
interface SettingPriceProps {
  field: DraftAmount;
  label: string;
  /** What the price is for, as "/m²". */
  per?: string;
}

/** Its currency is the one chosen on this screen, saved or not. */
function SettingPrice({ field, label, per = '' }: SettingPriceProps) {
  const [amount, change] = useDraftAmount(field);
  const [{ currencyCode }] = useDraftRegion();
  return (
    <AmountField
      label={label}
      suffix={`${currencyCode}${per}`}
      // An emptied field is saved as this.
      placeholder={String(emptiedAmount(field))}
      value={amount}
      onChangeText={(_, typed) => change(typed)}
    />
  );
}

interface PriceListProps {
  hint?: string;
  fields: readonly SettingPriceProps[];
  per?: string;
}

/**
 * `per` is passed before the spread, so a unit given in a field's own entry wins over that of the
 * list. A missing or empty hint draws nothing.
 */
export function PriceList({ hint, fields, per }: PriceListProps) {
  return (
    <>
      {hint ? <Hint text={hint} /> : null}
      {fields.map((field) => (
        <SettingPrice key={field.field} per={per} {...field} />
      ))}
    </>
  );
}

export function PercentageField({ field, label }: { field: DraftPercentage; label: string }) {
  const [percentage, change] = useDraftPercentage(field);
  return <DecimalField label={label} suffix="%" value={percentage} onValueChange={change} />;
}

export function Hint({ text }: { text: string }) {
  return (
    <AppText look="caption" tone="muted">
      {text}
    </AppText>
  );
}
