import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';

/** The heading of a group inside a card. */
export const CardLabel = ({ text }: { text: string }) => (
  <AppText look="caption" tone="muted" role="heading" className="font-bold tracking-wide">
    {text}
  </AppText>
);

interface CardLineProps {
  label: string;
  value: string;
  tone?: 'foreground' | 'error';
}

/** A name at the left and its value at the right. */
export const CardLine = ({ label, value, tone }: CardLineProps) => (
  <View className="flex-row justify-between gap-3 py-1">
    <AppText tone="muted" className="shrink">
      {label}
    </AppText>
    <AppText tone={tone} className="font-semibold">
      {value}
    </AppText>
  </View>
);
