export interface Opener {
  /** Shows a private file in a viewer of the device. */
  openFile(uri: string, mimeType: string): Promise<void>;
  /** Only "https:" and "market:" addresses; any other rejects. */
  openWeb(url: string): Promise<void>;
  canOpenWeb(url: string): Promise<boolean>;
}
