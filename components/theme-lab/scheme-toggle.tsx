/*
 * Offers one scheme as a pressable preview and marks it when it is the active one. Colours come
 * from the palette of the `scheme` prop through inline styles, since theme classes would follow
 * the active scheme instead. Pressing only calls `onPress`; the parent makes the switch.
 */
import { Text } from 'react-native';
import { useColorScheme } from '@/components/providers/theme-provider';
import { PressArea } from '@/components/ui/press-area';
import { pressedState } from '@/components/ui/pressed-state';
import { SchemeColors, type ColorScheme } from '@/components/ui/theme';
import { uiText } from '@/lib/localization/ui-text';

/** Shows a scheme in its own colours, whichever is active. */
export function SchemeToggle({ scheme, onPress }: { scheme: ColorScheme; onPress: () => void }) {
  // When active, the primary colour fills the card and the scheme's background colour becomes the
  // text colour, which swaps the contrast.
  const active = useColorScheme() === scheme;
  const colors = SchemeColors[scheme];
  const title = scheme === 'light' ? uiText('Light preview') : 'Dark preview';
  return (
    <PressArea
      aria-label={title}
      {...pressedState(active)}
      onPress={onPress}
      className="flex-1 gap-1 rounded-2xl border p-4"
      style={{
        backgroundColor: active ? colors.primary : colors.background,
        borderColor: active ? colors.primary : colors.border,
      }}
    >
      <Text className="text-base font-bold" style={{ color: active ? colors.background : colors.foreground }}>
        {title}
      </Text>
      <Text className="text-[13px]" style={{ color: active ? colors.background : colors.muted }}>
        {uiText('Applies to the global theme: styling classes and useColors palettes')}
      </Text>
    </PressArea>
  );
}
