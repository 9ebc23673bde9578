import { View } from 'react-native';
import { AppText } from './app-text';

/** A word or a count in a colour of its own ("#" and six digits): the state of an order, how much is missing. */
export function Badge({ label, color }: { label: string; color: string }) {
  return (
    <View className="rounded-full px-2.5 py-1" style={{ backgroundColor: `${color}20` }}>
      <AppText look="caption" className="font-bold" style={{ color }}>
        {label}
      </AppText>
    </View>
  );
}
