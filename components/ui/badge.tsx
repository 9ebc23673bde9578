import { View } from 'react-native';
import { AppText } from './app-text';

/**
 * A word or a count in a colour of its own ("#" and six digits): the state of an order, how much is missing. Letters in
 * that colour would be too faint on its tint to be read in the sun.
 */
export function Badge({ label, color }: { label: string; color: string }) {
  return (
    <View className="rounded-full px-2.5 py-1" style={{ backgroundColor: `${color}20` }}>
      <AppText look="caption" className="font-bold">
        {label}
      </AppText>
    </View>
  );
}
