import { AmountField, type AmountFieldProps } from './amount-field';
import { formatDecimalValue, parseDecimalDraft } from './decimal-draft';

interface PriceFieldProps extends Omit<AmountFieldProps, 'value' | 'onChangeText'> {
  value: number | null;
  /** Null while the field holds no number: a missing price isn't 0. */
  onValueChange: (price: number | null) => void;
}

/** An `AmountField` for a caller that holds a number. */
export const PriceField = ({ value, onValueChange, ...props }: PriceFieldProps) => (
  <AmountField
    {...props}
    value={formatDecimalValue(value)}
    onChangeText={(amount) => onValueChange(parseDecimalDraft(amount).value)}
  />
);
