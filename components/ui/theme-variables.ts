import { vars } from 'nativewind';
import { FixedDarkColors, SchemeColors, themeTokens, type SchemePalette } from './theme';

const variablesOf = (palette: SchemePalette) =>
  vars(Object.fromEntries(themeTokens.map((token) => [`--color-${token}`, palette[token]])));

/** The style that tells the colour classes below it (`bg-surface`, `text-muted`) the values of a palette. */
export const themeVariables = {
  light: variablesOf(SchemeColors.light),
  dark: variablesOf(SchemeColors.dark),
  fixedDark: variablesOf(FixedDarkColors),
};
