import { vars } from 'nativewind';
import { SchemeColors, themeTokens, type ColorScheme } from './theme';

const variablesOf = (scheme: ColorScheme) =>
  vars(Object.fromEntries(themeTokens.map((token) => [`--color-${token}`, SchemeColors[scheme][token]])));

/** The style that tells the colour classes below it (`bg-surface`, `text-muted`) the values of a scheme. */
export const themeVariables = { light: variablesOf('light'), dark: variablesOf('dark') };
