import { uiText } from './ui-text';

/** What an error says, or this text where it says nothing. */
export const messageOf = (error: unknown, otherwise: string): string =>
  (error instanceof Error && error.message) || otherwise;

/** Why something wasn't stored, for the user: operations refuse with a Spanish message. */
export const errorText = (error: unknown): string => uiText(messageOf(error, 'No fue posible guardar.'));

/** The same error, unless it says nothing: then one with this text. */
export const errorWith = (error: unknown, text: string): Error =>
  error instanceof Error && error.message ? error : new Error(text);
