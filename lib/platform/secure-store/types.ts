/** For secrets alone. Values may be longer than 2 kB. */
export interface SecureStore {
  get(key: string): Promise<string | null>;
  /** Rejects when the value could not be stored. */
  set(key: string, value: string): Promise<void>;
  delete(key: string): Promise<void>;
}
