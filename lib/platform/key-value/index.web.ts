import { browserTable } from '../browser/database';
import type { KeyValueStore } from './types';

// Not localStorage: it ends at 5 MB, and the history alone passes that.
const texts = browserTable<string>('texts');

export const keyValueStore = {
  get: async (key) => (await texts.get(key)) ?? null,
  set: texts.set,
  remove: texts.remove,
} satisfies KeyValueStore;
