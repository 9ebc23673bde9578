import { View } from 'react-native';
import { AppText } from './app-text';

/** A figure at the right of what it counts. */
export const FigureLine = ({ label, value, color }: { label: string; value: string; color: string }) => (
  <View className="flex-row justify-between gap-3">
    <AppText look="label" tone="muted" className="shrink">
      {label}
    </AppText>
    <AppText look="label" style={{ color }}>
      {value}
    </AppText>
  </View>
);
