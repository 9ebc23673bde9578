import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { DecimalField } from '@/components/ui/field';

interface NumberRowProps {
  label: string;
  value: number;
  /** An emptied field counts as 0. */
  onChange: (value: number) => void;
  /** Class of the field's width. */
  width: string;
  className?: string;
}

/** A number at the right of its name. */
export function NumberRow({ label, value, onChange, width, className = '' }: NumberRowProps) {
  return (
    <View className={`flex-row items-center gap-2 ${className}`}>
      <AppText look="label" tone="muted" className="flex-1">
        {label}
      </AppText>
      <DecimalField
        label=""
        aria-label={label}
        value={value}
        onValueChange={(typed) => onChange(typed ?? 0)}
        className={width}
      />
    </View>
  );
}
