import { fileStore } from '../files';
import type { Printer } from './types';

/** What a test sees and steers: the pages so far, and the error of a printer that fails. */
export const memoryPrinter: { pages: string[]; error: Error | null } = { pages: [], error: null };

export const printer = {
  async printToFile(html) {
    if (memoryPrinter.error) throw memoryPrinter.error;
    const uri = `${fileStore.cacheFolder()}printed-${memoryPrinter.pages.push(html)}.pdf`;
    await fileStore.writeText(uri, html);
    return uri;
  },
} satisfies Printer;
