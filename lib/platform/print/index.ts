import { printToFileAsync } from 'expo-print';
import { PageTooLongError } from './page-too-long';
import { sealedPage } from './sealed-page';
import type { Printer } from './types';

/**
 * Android's web view takes 20 MiB of a page, which it turns into base64, and shows an empty one in place of a longer
 * one. In characters: nearly all of such a page is photos, whose characters are a byte each.
 */
const LONGEST_PAGE = 15_000_000;

export const printer = {
  async printToFile(html) {
    if (html.length > LONGEST_PAGE) throw new PageTooLongError(`The page has ${html.length} characters.`);
    // The phone's own font size would otherwise enlarge the document, too.
    const { uri } = await printToFileAsync({ html: sealedPage(html), textZoom: 100 });
    return uri;
  },
} satisfies Printer;
