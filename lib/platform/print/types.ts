export interface Printer {
  /**
   * Turns a page into a PDF file in the cache folder and gives its address. Scripts do not run, the margins are those
   * of the page's own `@page`, and nothing is loaded from disk or network: pictures come as data. Null when there is no
   * file, because the browser's own print dialog took the page. Rejects with `PageTooLongError` where the phone would
   * print an empty page in place of a long one.
   */
  printToFile(html: string): Promise<string | null>;
}
