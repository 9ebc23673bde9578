/*
 * Prints through the server on this machine when that gives a PDF, and otherwise through a hidden
 * frame and the browser's dialog. An error thrown by askPrintServer goes to the caller, and no
 * dialog opens.
 */
import { newCacheFile } from '../browser/files';
import { askPrintServer } from './print-server';
import { sealedPage } from './sealed-page';
import type { Printer } from './types';

export const printer = {
  async printToFile(html) {
    const pdf = await askPrintServer(html);
    if (pdf) return newCacheFile('.pdf', pdf);
    await showPrintDialog(html);
    return null;
  },
} satisfies Printer;

async function showPrintDialog(html: string) {
  const frame = document.createElement('iframe');
  // No "allow-scripts": what is printed runs nothing.
  frame.sandbox.add('allow-same-origin', 'allow-modals');
  frame.style.cssText = 'position: fixed; width: 0; height: 0; border: 0; visibility: hidden';
  frame.srcdoc = sealedPage(html);
  // The listener stands before the frame is appended, as that starts the load; printing earlier
  // could catch an empty frame.
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve));
  document.body.append(frame);
  await loaded;
  frame.contentWindow?.addEventListener('afterprint', () => frame.remove());
  frame.contentWindow?.print();
}
