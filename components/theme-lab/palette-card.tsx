/*
 * Lists each theme token with a round sample and its colour value for the active scheme. The
 * scheme picks one palette from `SchemeColors`, and `themeTokens` sets which rows appear and in
 * what order.
 */
import { View } from 'react-native';
import { useColorScheme } from '@/components/providers/theme-provider';
import { AppText } from '@/components/ui/app-text';
import { Fonts, SchemeColors, themeTokens } from '@/components/ui/theme';
import { ThemedView } from '@/components/ui/themed-view';
import { uiText } from '@/lib/localization/ui-text';

export function PaletteCard() {
  // Read through the hook, so switching the scheme redraws the card with the other palette.
  const palette = SchemeColors[useColorScheme()];
  return (
    <ThemedView className="gap-2 rounded-2xl border border-border p-4">
      <AppText look="heading">{uiText('Palette values')}</AppText>
      <AppText look="caption" tone="muted">
        {uiText('Live values for the selected scheme')}
      </AppText>
      {themeTokens.map((token) => (
        <ColorSwatch key={token} name={token} value={palette[token]} />
      ))}
    </ThemedView>
  );
}

/**
 * The value serves twice, as the fill of the sample and as text, so both agree.
 */
function ColorSwatch({ name, value }: { name: string; value: string }) {
  return (
    <View className="flex-row items-center gap-3 rounded-xl border border-border px-3 py-2">
      <View className="h-6 w-6 rounded-full border border-border" style={{ backgroundColor: value }} />
      <AppText look="label" className="flex-1">
        {name}
      </AppText>
      <AppText look="caption" tone="muted" style={{ fontFamily: Fonts.mono }}>
        {value}
      </AppText>
    </View>
  );
}
