/** The browser's page that shows the app. On a device there is none: its address is null, and the rest does nothing. */
export interface Page {
  address(): URL | null;
  /** Leaves the app for another page in the same tab. */
  goTo(address: string): void;
  /** Writes another address over that of the present entry of the browser's history; nothing loads anew. */
  replaceAddress(address: string): void;
}
