/*
 * Lays out a label with a numeric input at its right, in one form for plain decimals and one for
 * prices. Both share the same row and turn an empty report into 0, so callers can store the result
 * as a number without a check.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { DecimalField } from '@/components/ui/field';
import { PriceField } from '@/components/ui/price-field';

interface RowProps {
  label: string;
  className?: string;
}

interface NumberRowProps extends RowProps {
  value: number;
  /** An emptied field counts as 0. */
  onChange: (value: number) => void;
  /** Class of the field's width. */
  width: string;
}

/** A number at the right of its name. */
export function NumberRow({ label, className, value, onChange, width }: NumberRowProps) {
  return (
    <Row label={label} className={className}>
      <DecimalField
        label=""
        aria-label={label}
        value={value}
        onValueChange={(typed) => onChange(typed ?? 0)}
        className={width}
      />
    </Row>
  );
}

/**
 * The field's own label is blank because the row already draws it; aria-label keeps the name for
 * screen readers.
 */
export function PriceRow({ label, className, value, onChange, width }: NumberRowProps) {
  return (
    <Row label={label} className={className}>
      <PriceField
        label=""
        aria-label={label}
        suffix=""
        value={value}
        onValueChange={(price) => onChange(price ?? 0)}
        className={width}
      />
    </Row>
  );
}

/**
 * className defaults to an empty string because the template would otherwise write the word
 * "undefined" into the classes.
 */
const Row = ({ label, className = '', children }: PropsWithChildren<RowProps>) => (
  <View className={`flex-row items-center gap-2 ${className}`}>
    <AppText look="label" tone="muted" className="flex-1">
      {label}
    </AppText>
    {children}
  </View>
);
