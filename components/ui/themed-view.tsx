/*
 * A `View` on the palette's background colour, with the caller's classes added.
 */
import { View, type ViewProps } from 'react-native';

export function ThemedView({ className = '', ...props }: ViewProps) {
  return <View {...props} className={`bg-background ${className}`} />;
}
