const NOTHING_FROM_OUTSIDE =
  `<meta http-equiv="Content-Security-Policy" ` +
  `content="default-src 'none'; img-src data:; font-src data:; style-src 'unsafe-inline'">`;

/**
 * The page with a rule that lets it load nothing: a client's name or a note inside it may hold the address of a picture.
 * The rule stands right behind the document type, before anything that could load; without that type first the page
 * would be laid out by the rules of old browsers.
 */
export function sealedPage(html: string): string {
  const start = /^(?:\s|<!--[^]*?-->)*(?:<!doctype[^>]*>)?/i.exec(html)?.[0] ?? '';
  return start + NOTHING_FROM_OUTSIDE + html.slice(start.length);
}
