import { useRef, useState } from 'react';
import { MeasurementField } from '@/components/ui/field';

interface BuilderLengthFieldProps {
  label: string;
  /** Where the label stands elsewhere. */
  spokenLabel?: string;
  valueCm: number;
  /** Every usable length while it is typed. */
  onChange: (centimetres: number) => void;
  className?: string;
}

/**
 * A length that the line can't be without. Deleting 580 digit by digit leaves 5 behind, and later no cut fits its bar. So a
 * field that is left without a usable length goes back to the one that it held before.
 */
export function BuilderLengthField({
  label,
  spokenLabel = label,
  valueCm,
  onChange,
  className,
}: BuilderLengthFieldProps) {
  const before = useRef(valueCm);
  const reported = useRef(valueCm);
  const usable = useRef(true);
  // A new field shows the earlier length also where the value didn't change: the text that was typed stays in the old one.
  const [returns, setReturns] = useState(0);
  return (
    <MeasurementField
      key={returns}
      label={label}
      aria-label={spokenLabel}
      className={className}
      valueCm={valueCm}
      onValueCmChange={(centimetres) => {
        usable.current = centimetres !== null;
        if (centimetres === null) return;
        reported.current = centimetres;
        onChange(centimetres);
      }}
      onFocus={() => {
        before.current = valueCm;
        reported.current = valueCm;
        usable.current = true;
      }}
      onBlur={() => {
        if (usable.current) return;
        if (reported.current !== before.current) onChange(before.current);
        setReturns((count) => count + 1);
      }}
    />
  );
}
