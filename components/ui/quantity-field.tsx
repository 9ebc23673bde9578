import { useState } from 'react';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { uiText } from '@/lib/localization/ui-text';
import { losesFraction, readQuantity } from '@/lib/records/read-quantity';
import { ungrouped } from '@/lib/records/ungrouped';
import { TextField } from './field';

interface QuantityFieldProps {
  value: number;
  onChange: (quantity: number) => void;
  /** When "Cantidad" doesn't say enough. */
  label?: string;
  className?: string;
}

/** Never empty: what is deleted becomes a selected 1, so that the next digit takes its place and 5 isn't 15. */
export function QuantityField({ value, onChange, label, className }: QuantityFieldProps) {
  useTextsFollowLanguage();
  // As typed, until the field is left: "3." shown as 3 would make 35 of 3.5. Empty where nothing typed counts.
  const [typed, setTyped] = useState<string | null>(null);
  const [isCut, setIsCut] = useState(false);
  return (
    <TextField
      className={className}
      hint={isCut ? uiText('Solo cuentan enteros.') : undefined}
      label={label ?? uiText('Cantidad')}
      keyboardType="number-pad"
      returnKeyType="done"
      maxLength={6}
      selection={typed === '' ? { start: 0, end: 1 } : undefined}
      value={typed || String(value)}
      onChangeText={(text) => {
        const quantity = readQuantity(text);
        setTyped(isBeginning(text) ? text : '');
        setIsCut(losesFraction(text));
        onChange(quantity);
      }}
      onBlur={() => setTyped(null)}
    />
  );
}

/** Whether the field may show the text as it is. That of ".5" must stay, or the 5 would stand alone. */
const isBeginning = (text: string): boolean =>
  /^\s*[.,]/.test(text) || parseInt(ungrouped(text.trim()), 10) === readQuantity(text);
