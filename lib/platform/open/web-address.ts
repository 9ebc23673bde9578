/** Addresses reach the opener from the server's answers and from records; any other scheme could start another app. */
export const isWebAddress = (url: string): boolean => /^(https|market):\/\//.test(url);

export function requireWebAddress(url: string) {
  if (!isWebAddress(url)) throw new Error(`Not a web address: ${url}`);
}
