import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

/** Browsers need no root for gestures. Without it their code loads with the first screen that has any. */
export function GestureRoot({ children }: PropsWithChildren) {
  return <View style={{ flex: 1 }}>{children}</View>;
}
