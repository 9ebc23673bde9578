import { useIsFocused } from 'expo-router';
import type { ReactNode } from 'react';
import { StatusBar, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { SafeAreaView, type Edge } from 'react-native-safe-area-context';
import { usePaletteName } from '@/components/providers/dark-palette';
import { ThemedView } from './themed-view';

interface ScreenContainerProps extends Omit<ViewProps, 'style'> {
  children?: ReactNode;
  /** The sides on which the content keeps clear of status bar, notch and navigation bar. */
  edges?: Edge[];
  /** Style of the safe-area layer. */
  style?: StyleProp<ViewStyle>;
  /** Classes of the content layer, of the outer layer and of the safe-area layer. */
  className?: string;
  containerClassName?: string;
  safeAreaClassName?: string;
}

/** The outermost layer of a screen: theme background to the edges of the glass, content inside the safe area. */
export function ScreenContainer({
  children,
  edges = ['top', 'left', 'right'],
  style,
  className = '',
  containerClassName = '',
  safeAreaClassName = '',
  ...props
}: ScreenContainerProps) {
  const alwaysDark = usePaletteName() === 'fixedDark';
  return (
    <ThemedView {...props} className={`flex-1 ${containerClassName}`}>
      {alwaysDark ? <LightStatusBar /> : null}
      <SafeAreaView edges={edges} className={`flex-1 ${safeAreaClassName}`} style={style}>
        <View className={`flex-1 ${className}`}>{children}</View>
      </SafeAreaView>
    </ThemedView>
  );
}

/** Dark signs would vanish on a screen that stays dark in the light scheme. Screens opened over it get theirs back. */
function LightStatusBar() {
  return useIsFocused() ? <StatusBar barStyle="light-content" /> : null;
}
