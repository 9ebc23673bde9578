import { useState } from 'react';
import { TextField } from '@/components/ui/field';
import { readHardwareQuantity } from '@/lib/settings/hardware-rows';
import { HARDWARE_COLUMNS } from './columns';

interface HardwareQuantityProps {
  label: string;
  value: number;
  onChange: (quantity: number) => void;
}

const DECIMALS_BEGUN = /^\d*[.,]\d*$/;

/** Never empty: what is deleted reads 0 at once, and the next digit takes its place. */
export function HardwareQuantity({ label, value, onChange }: HardwareQuantityProps) {
  // "1." is 1 and would lose its point before the 5 of one and a half kilos is typed, and ".5" would be five.
  const [begun, setBegun] = useState<string | null>(null);
  return (
    <TextField
      label=""
      aria-label={label}
      className={HARDWARE_COLUMNS.quantity}
      keyboardType="decimal-pad"
      returnKeyType="done"
      value={begun ?? String(value)}
      onChangeText={(typed) => {
        setBegun(DECIMALS_BEGUN.test(typed) ? typed : null);
        onChange(readHardwareQuantity(typed));
      }}
      onBlur={() => setBegun(null)}
    />
  );
}
