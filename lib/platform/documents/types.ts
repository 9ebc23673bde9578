export interface DocumentPicker {
  /** Lets the user choose a file of the type. It is copied into the cache folder; null when cancelled. */
  pick(mimeType: string): Promise<{ uri: string; name: string } | null>;
}
