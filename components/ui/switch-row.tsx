import { Switch, View } from 'react-native';
import { AppText } from './app-text';
import { useColors } from './use-colors';

interface SwitchRowProps {
  label: string;
  description?: string;
  value: boolean;
  onValueChange: (on: boolean) => void;
  disabled?: boolean;
}

export function SwitchRow({ label, description, value, onValueChange, disabled = false }: SwitchRowProps) {
  const colors = useColors();
  return (
    <View className="min-h-12 flex-row items-center gap-3">
      <View className="flex-1 gap-0.5">
        <AppText>{label}</AppText>
        {description ? (
          <AppText look="caption" tone="muted">
            {description}
          </AppText>
        ) : null}
      </View>
      <Switch
        aria-label={label}
        value={value}
        onValueChange={onValueChange}
        disabled={disabled}
        trackColor={{ true: colors.primary, false: colors.border }}
        thumbColor={colors.surface}
      />
    </View>
  );
}
