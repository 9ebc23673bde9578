/** A text that can be encoded: a name cut in the middle of an emoji ends in half a character, which can't. */
export const wellFormed = (text: string): string => text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD');
