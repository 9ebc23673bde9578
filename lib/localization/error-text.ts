import { uiText } from './ui-text';

/** Why something wasn't stored, for the user: operations refuse with a Spanish message. */
export const errorText = (error: unknown): string =>
  error instanceof Error && error.message ? uiText(error.message) : uiText('No fue posible guardar.');

/** The same error, unless it says nothing: then one with this text. */
export const errorWith = (error: unknown, text: string): Error =>
  error instanceof Error && error.message ? error : new Error(text);
