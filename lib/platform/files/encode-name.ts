/** A name as one part of an address or key, whatever it holds. */
export function encodeName(name: string): string {
  // A name cut in the middle of an emoji ends in half a character, which cannot be encoded.
  return encodeURIComponent(name.replace(/[\uD800-\uDFFF]/gu, '\uFFFD'));
}
