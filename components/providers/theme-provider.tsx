import { colorScheme as stylingScheme } from 'nativewind';
import { createContext, useContext, useLayoutEffect, useMemo, useState, type PropsWithChildren } from 'react';
import { Appearance, View } from 'react-native';
import type { ColorScheme } from '@/components/ui/theme';
import { themeVariables } from '@/components/ui/theme-variables';

interface ThemeContextValue {
  colorScheme: ColorScheme;
  setColorScheme: (scheme: ColorScheme) => void;
}

const ThemeContext = createContext<ThemeContextValue | null>(null);

/** Starts in the system's scheme and keeps it: a phone that turns dark at dusk doesn't recolour a half-filled form. */
export function ThemeProvider({ children }: PropsWithChildren) {
  const [colorScheme, setColorScheme] = useState<ColorScheme>(() =>
    Appearance.getColorScheme() === 'dark' ? 'dark' : 'light',
  );

  // On Android the styling layer also sets the app's own appearance: keyboard, pickers and system bars follow.
  useLayoutEffect(() => stylingScheme.set(colorScheme), [colorScheme]);

  const value = useMemo(() => ({ colorScheme, setColorScheme }), [colorScheme]);
  return (
    <ThemeContext value={value}>
      <View style={[{ flex: 1 }, themeVariables[colorScheme]]}>{children}</View>
    </ThemeContext>
  );
}

export function useThemeContext(): ThemeContextValue {
  const theme = useContext(ThemeContext);
  if (!theme) throw new Error('useThemeContext must be used within ThemeProvider');
  return theme;
}

export const useColorScheme = (): ColorScheme => useThemeContext().colorScheme;
