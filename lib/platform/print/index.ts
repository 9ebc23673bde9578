import { printToFileAsync } from 'expo-print';
import { sealedPage } from './sealed-page';
import type { Printer } from './types';

export const printer = {
  async printToFile(html) {
    // The phone's own font size would otherwise enlarge the document, too.
    const { uri } = await printToFileAsync({ html: sealedPage(html), textZoom: 100 });
    return uri;
  },
} satisfies Printer;
