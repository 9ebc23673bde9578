/**
 * Types the scan for texts.test.ts, which expects an empty array.
 */
export function untranslatedTexts(): string[];
