/*
 * Puts the scheme toggles, the token buttons and the palette list on one scrolling page. A toggle
 * changes the scheme in the theme context, which the cards read for themselves; the press count
 * and last action are kept here and handed down to `TokensCard`.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useThemeContext } from '@/components/providers/theme-provider';
import { ScreenContainer } from '@/components/ui/screen-container';
import type { ColorScheme } from '@/components/ui/theme';
import { PaletteCard } from './palette-card';
import { SchemeToggle } from './scheme-toggle';
import { TokensCard } from './tokens-card';

/**
 * Sets the order of the toggles, and each entry doubles as its React key.
 */
const SCHEMES: readonly ColorScheme[] = ['light', 'dark'];

/** A developer's preview of the theme; no screen leads to it. */
export function ThemeLabScreen() {
  const { setColorScheme } = useThemeContext();
  const [presses, setPresses] = useState(0);
  const [lastAction, setLastAction] = useState('None yet');
  return (
    <ScreenContainer>
      <ScrollView contentContainerClassName="gap-4 p-4">
        <View className="flex-row gap-3">
          {SCHEMES.map((scheme) => (
            <SchemeToggle
              key={scheme}
              scheme={scheme}
              onPress={() => {
                // Reaches beyond this page, since the context holds the scheme for the whole app.
                setColorScheme(scheme);
                setLastAction(`Applied ${scheme} globally`);
              }}
            />
          ))}
        </View>
        <TokensCard
          presses={presses}
          lastAction={lastAction}
          onPress={(token) => {
            setPresses(presses + 1);
            setLastAction(`Pressed ${token} token`);
          }}
        />
        <PaletteCard />
      </ScrollView>
    </ScreenContainer>
  );
}
