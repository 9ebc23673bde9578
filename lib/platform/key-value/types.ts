export interface KeyValueStore {
  /** The stored text, or null when nothing is stored. A read that fails rejects: null never means "could not read". */
  get(key: string): Promise<string | null>;
  /** Once this resolves, the text survives the app being killed. Texts reach tens of megabytes. */
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}
