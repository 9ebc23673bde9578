export interface Printer {
  /**
   * Turns a page into a PDF file in the cache folder and gives its address. Scripts do not run, the margins are those
   * of the page's own `@page`, and nothing is loaded from disk or network: pictures come as data.
   */
  printToFile(html: string): Promise<string>;
}
