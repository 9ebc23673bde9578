/**
 * Types the answers for an ES module importing them by name.
 */
export const ANSWERED_DIALOGS: Record<string, string>;
