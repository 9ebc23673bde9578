/**
 * The plain path that a "file:" address leads to, decoded and with its ".." resolved, as the device's file system
 * reads it; null for anything else. "file:///documents/a%20b/../c" gives "/documents/c".
 */
export function pathOf(uri: string): string | null {
  const encoded = /^file:\/\/(\/[^?#]*)/.exec(uri)?.[1];
  if (encoded === undefined) return null;
  let decoded: string;
  try {
    decoded = decodeURIComponent(encoded);
  } catch {
    return null;
  }
  const segments: string[] = [];
  for (const segment of decoded.split('/')) {
    if (segment === '..') segments.pop();
    else if (segment !== '' && segment !== '.') segments.push(segment);
  }
  return `/${segments.join('/')}`;
}
