/**
 * The colours of the interface. Each is "#" and six hexadecimal digits: screens make tints by appending two more
 * digits of opacity (`colors.primary + '20'`).
 */
export const themeColors = {
  primary: { light: '#1D4ED8', dark: '#60A5FA' },
  background: { light: '#F8FAFC', dark: '#090B10' },
  surface: { light: '#FFFFFF', dark: '#151A21' },
  foreground: { light: '#111827', dark: '#F8FAFC' },
  muted: { light: '#4B5563', dark: '#C1CAD6' },
  border: { light: '#CBD5E1', dark: '#334155' },
  success: { light: '#15803D', dark: '#4ADE80' },
  warning: { light: '#B45309', dark: '#FBBF24' },
  error: { light: '#B91C1C', dark: '#F87171' },
} as const;

export type ThemeColors = typeof themeColors;
export type ThemeToken = keyof ThemeColors;
export type ColorScheme = 'light' | 'dark';
export type SchemePalette = Record<ThemeToken, string>;

/** The nine tokens and the names under which navigation and icons ask for them. */
export type Palette = SchemePalette & Record<'text' | 'tint' | 'icon' | 'tabIconDefault' | 'tabIconSelected', string>;

export const themeTokens = Object.keys(themeColors) as ThemeToken[];

function buildSchemePalette(scheme: ColorScheme): SchemePalette {
  return Object.fromEntries(themeTokens.map((token) => [token, themeColors[token][scheme]])) as SchemePalette;
}

function buildRuntimePalette(tokens: SchemePalette): Palette {
  return {
    ...tokens,
    text: tokens.foreground,
    tint: tokens.primary,
    icon: tokens.muted,
    tabIconDefault: tokens.muted,
    tabIconSelected: tokens.primary,
  };
}

export const SchemeColors: Record<ColorScheme, SchemePalette> = {
  light: buildSchemePalette('light'),
  dark: buildSchemePalette('dark'),
};

export const Colors: Record<ColorScheme, Palette> = {
  light: buildRuntimePalette(SchemeColors.light),
  dark: buildRuntimePalette(SchemeColors.dark),
};

/** The same in both schemes: `DarkPalette` gives them to the screens and dialogs that are always dark. */
export const FixedDarkColors: Palette = buildRuntimePalette({
  primary: '#E8862A',
  background: '#111315',
  surface: '#1C2024',
  foreground: '#F5F7F8',
  muted: '#A7AFB7',
  border: '#343A40',
  success: '#34C759',
  warning: '#FBBF24',
  error: '#F87171',
});

/** What the always dark screens fill beside the nine tokens: a control on a card, and behind an icon or a notice. */
export const FixedDarkFills = {
  raised: '#252A2F',
  primary: '#3A2818',
  info: '#172A35',
  success: '#183024',
} as const;

/** The icon on `FixedDarkFills.info`. */
export const FIXED_DARK_INFO = '#76B9E8';

export const Fonts = { sans: 'normal', serif: 'serif', rounded: 'normal', mono: 'monospace' } as const;
