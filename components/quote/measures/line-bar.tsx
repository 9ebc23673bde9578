/*
 * Draws a centred line of text in a bordered box tinted with the primary colour.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { useColors } from '@/components/ui/use-colors';

/** "Ventana corrediza — Línea Nacional 2"": which piece is being measured. */
export function LineBar({ text }: { text: string }) {
  // Two hex digits of opacity are appended to it below, 55 for about a third and 12 for about 7 %,
  // so it has to be a six-digit hex colour.
  const { primary } = useColors();
  return (
    <View
      className="rounded-xl border px-3 py-2"
      style={{ borderColor: `${primary}55`, backgroundColor: `${primary}12` }}
    >
      <AppText look="label" tone="primary" className="text-center">
        {text}
      </AppText>
    </View>
  );
}
