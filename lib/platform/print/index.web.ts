import { newCacheFile } from '../browser/files';
import { sealedPage } from './sealed-page';
import type { Printer } from './types';

export const printer = {
  async printToFile(html) {
    const pdf = await askServer(html);
    if (pdf) return newCacheFile('.pdf', pdf);
    await showPrintDialog(html);
    return null;
  },
} satisfies Printer;

/** The PDF, or null where the app's pages come from a server that doesn't print. */
async function askServer(html: string): Promise<Blob | null> {
  const headers = { 'Content-Type': 'text/html; charset=utf-8' };
  const answer = await fetch('/print-to-pdf', { method: 'POST', headers, body: html }).catch(() => null);
  const type = answer?.headers.get('Content-Type');
  if (answer?.ok && type === 'application/pdf') return answer.blob();
  if (type === 'application/problem+json') throw new Error('The server could not print the page.');
  return null;
}

async function showPrintDialog(html: string) {
  const frame = document.createElement('iframe');
  // No "allow-scripts": what is printed runs nothing.
  frame.sandbox.add('allow-same-origin', 'allow-modals');
  frame.style.cssText = 'position: fixed; width: 0; height: 0; border: 0; visibility: hidden';
  frame.srcdoc = sealedPage(html);
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve));
  document.body.append(frame);
  await loaded;
  frame.contentWindow?.addEventListener('afterprint', () => frame.remove());
  frame.contentWindow?.print();
}
