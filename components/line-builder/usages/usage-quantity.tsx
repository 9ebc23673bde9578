/*
 * Takes the number of pieces for any usage with a `quantity` and reports it as an edit made by
 * `enterQuantity`, not as a bare number.
 */
import { DecimalField } from '@/components/ui/field';
import type { Change } from '@/lib/custom-lines/builder/edits';
import { enterQuantity } from '@/lib/custom-lines/builder/usage-edits';

interface UsageQuantityProps<Usage> {
  label: string;
  usage: Usage;
  onChange: Change<Usage>;
}

/** Pieces for one window or door. */
export function UsageQuantity<Usage extends { quantity: number | null }>({
  label,
  usage,
  onChange,
}: UsageQuantityProps<Usage>) {
  // A null quantity goes to the field as null: the "1" is a placeholder and is not written to the
  // usage.
  return (
    <DecimalField
      label={label}
      integer
      placeholder="1"
      value={usage.quantity}
      onValueChange={(quantity) => onChange(enterQuantity(quantity))}
    />
  );
}
