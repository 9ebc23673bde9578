import { useColorScheme } from '@/components/providers/theme-provider';
import { Colors, type ColorScheme, type Palette } from './theme';

/** The palette of the active scheme, or of the one asked for. */
export function useColors(scheme?: ColorScheme): Palette {
  const active = useColorScheme();
  return Colors[scheme ?? active];
}
