/*
 * Shows the theme in two ways side by side: buttons coloured by styling classes, and a panel that
 * prints and uses the values of `useColors`. Both should change together when the scheme does,
 * which makes a mismatch visible. The card keeps no state: a press reports the token's name to the
 * parent, and the count and last action come back as props.
 */
import { Text, View } from 'react-native';
import { useColorScheme } from '@/components/providers/theme-provider';
import { AppText } from '@/components/ui/app-text';
import { IconSymbol } from '@/components/ui/icon-symbol';
import { PressArea } from '@/components/ui/press-area';
import { ThemedView } from '@/components/ui/themed-view';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';

/**
 * Class names are written out whole because Tailwind-style tooling finds them by scanning the
 * source; names pieced together at run time, such as `bg-` plus a token, would get no styles.
 * `name` is the React key, the text given to `onPress` and the value compared with 'Error' for
 * translation, so it must stay distinct, and renaming that entry would skip its translation.
 */
const TOKENS = [
  { name: 'Primary', pill: 'border-primary bg-primary', text: 'text-background' },
  { name: 'Surface', pill: 'border-border bg-surface', text: 'text-foreground' },
  { name: 'Success', pill: 'border-success bg-success', text: 'text-background' },
  { name: 'Warning', pill: 'border-warning bg-warning', text: 'text-background' },
  { name: 'Error', pill: 'border-error bg-error', text: 'text-background' },
] as const;

interface TokensCardProps {
  presses: number;
  lastAction: string;
  onPress: (token: string) => void;
}

export function TokensCard({ presses, lastAction, onPress }: TokensCardProps) {
  // Used only for the caption's wording; the pills take their colours from the classes.
  const scheme = useColorScheme();
  const colors = useColors();
  return (
    <ThemedView className="gap-3 rounded-2xl border border-border p-4">
      <AppText look="heading">{uiText('Theme tokens as styling classes')}</AppText>
      <AppText look="caption" tone="muted">
        {uiText('Buttons and badges driven by global ')}
        {scheme} palette
      </AppText>
      <View className="flex-row flex-wrap gap-2">
        {TOKENS.map(({ name, pill, text }) => (
          <PressArea
            key={name}
            onPress={() => onPress(name)}
            className={`min-h-12 justify-center rounded-full border px-4 ${pill}`}
          >
            <Text className={`text-sm font-semibold ${text}`}>{name === 'Error' ? uiText('Error') : name}</Text>
          </PressArea>
        ))}
      </View>
      <View className="gap-1.5 rounded-xl border border-border bg-background p-3">
        <AppText look="label">useColors()</AppText>
        <AppText look="caption" tone="muted">
          Background: {colors.background} • Text: {colors.text} • Tint: {colors.tint}
        </AppText>
        <AppText look="caption" tone="muted">
          The two toggles above take explicit colours: each shows its own scheme.
        </AppText>
        <View className="flex-row items-center gap-2">
          <IconSymbol name="house.fill" size={20} color={colors.tint} />
          <AppText look="label">Press count: {presses}</AppText>
        </View>
        <AppText look="caption">
          {uiText('Last action: ')}
          {lastAction}
        </AppText>
      </View>
    </ThemedView>
  );
}
