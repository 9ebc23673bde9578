/** Closing the sheet without choosing is no error. */
export interface Sharing {
  isAvailable(): Promise<boolean>;
  shareFile(uri: string, options: { mimeType: string; title: string }): Promise<void>;
  shareText(text: string, options?: { title?: string }): Promise<void>;
}
