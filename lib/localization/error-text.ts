import { uiText } from './ui-text';

/** Why something wasn't stored, for the user: operations refuse with a Spanish message. */
export const errorText = (error: unknown): string =>
  error instanceof Error && error.message ? uiText(error.message) : uiText('No fue posible guardar.');
