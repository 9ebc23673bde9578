/*
 * Keeps secrets in a map, where tests can read them and make chosen operations fail. Each
 * operation passes attempt before it touches the map, so a refused set or delete leaves the old
 * value.
 */
import type { SecureStore } from './types';

const values = new Map<string, string>();
let refuses: (operation: 'get' | 'set' | 'delete', key: string) => boolean = () => false;

function attempt(operation: 'get' | 'set' | 'delete', key: string) {
  if (refuses(operation, key)) throw new Error(`secure store refuses to ${operation} ${key}`);
}

export const secureStore = {
  async get(key) {
    attempt('get', key);
    return values.get(key) ?? null;
  },
  async set(key, value) {
    attempt('set', key);
    values.set(key, value);
  },
  async delete(key) {
    attempt('delete', key);
    values.delete(key);
  },
} satisfies SecureStore;

/** What a test sees and steers. */
export const memorySecureStore = {
  values,
  // Replaces the earlier test and holds until the next refuse or reset.
  refuse(test: typeof refuses) {
    refuses = test;
  },
  reset() {
    values.clear();
    refuses = () => false;
  },
};
