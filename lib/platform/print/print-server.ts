/** By these names the server on this machine that prints is known. */
const THIS_MACHINE = ['127.0.0.1', 'localhost'];

/**
 * The PDF, or null where the app's pages come from a server that doesn't print. One elsewhere isn't asked: the page
 * holds a client's name, address and prices.
 */
export async function askPrintServer(html: string): Promise<Blob | null> {
  if (!THIS_MACHINE.includes(location.hostname)) return null;
  const headers = { 'Content-Type': 'text/html; charset=utf-8' };
  const answer = await fetch('/print-to-pdf', { method: 'POST', headers, body: html }).catch(() => null);
  const type = answer?.headers.get('Content-Type');
  if (answer?.ok && type === 'application/pdf') return answer.blob();
  if (type === 'application/problem+json') throw new Error('The server could not print the page.');
  return null;
}
