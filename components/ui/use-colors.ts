import { usePaletteName } from '@/components/providers/dark-palette';
import { Colors, FixedDarkColors, type ColorScheme, type Palette } from './theme';

/** The palette that holds here (the active scheme's, or the one of `DarkPalette`), or that of the scheme asked for. */
export function useColors(scheme?: ColorScheme): Palette {
  const name = usePaletteName();
  if (scheme) return Colors[scheme];
  return name === 'fixedDark' ? FixedDarkColors : Colors[name];
}
