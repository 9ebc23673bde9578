/*
 * Draws a small rounded square filled with the given colour.
 */
import { View } from 'react-native';

export const FinishSwatch = ({ colour }: { colour: string }) => (
  <View className="h-10 w-10 rounded-lg border border-border" style={{ backgroundColor: colour }} />
);
