/*
 * Keeps texts in a map and records the key of each write. Every operation asks for a refusal
 * first, so a refused set changes neither the map nor the record.
 */
import type { KeyValueStore } from './types';

const texts = new Map<string, string>();
const writes: string[] = [];
let refuses: (operation: 'get' | 'set' | 'remove', key: string) => boolean = () => false;

function attempt(operation: 'get' | 'set' | 'remove', key: string) {
  if (refuses(operation, key)) throw new Error(`key-value store refuses to ${operation} ${key}`);
}

export const keyValueStore = {
  async get(key) {
    attempt('get', key);
    return texts.get(key) ?? null;
  },
  async set(key, text) {
    attempt('set', key);
    texts.set(key, text);
    writes.push(key);
  },
  async remove(key) {
    attempt('remove', key);
    texts.delete(key);
  },
} satisfies KeyValueStore;

/** What a test sees and steers. `writes` names the keys in the order in which they were written. */
export const memoryKeyValue = {
  texts,
  writes,
  refuse(test: typeof refuses) {
    refuses = test;
  },
  reset() {
    texts.clear();
    // Emptied in place, because memoryKeyValue hands out this same array.
    writes.length = 0;
    refuses = () => false;
  },
};
