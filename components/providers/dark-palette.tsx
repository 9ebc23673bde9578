import { createContext, useContext, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import type { ColorScheme } from '@/components/ui/theme';
import { themeVariables } from '@/components/ui/theme-variables';
import { useColorScheme } from './theme-provider';

const FixedDark = createContext(false);

/**
 * Everything below it is dark in both schemes: colour classes, `useColors` and dialogs. Around a `ScreenContainer` it
 * darkens the screen up to its edges; inside one the margins beside status and navigation bar follow the theme.
 */
export function DarkPalette({ children }: PropsWithChildren) {
  return (
    <FixedDark value>
      {/* Takes no part in the layout: a page and a card on it can both be wrapped. */}
      <View style={[{ display: 'contents' }, themeVariables.fixedDark]}>{children}</View>
    </FixedDark>
  );
}

/** Whose colours hold here: those of the active scheme or the fixed dark ones. */
export function usePaletteName(): ColorScheme | 'fixedDark' {
  const scheme = useColorScheme();
  return useContext(FixedDark) ? 'fixedDark' : scheme;
}
