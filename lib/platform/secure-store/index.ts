import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { SecureStore } from './types';

/** Nothing is ever stored under this name. */
const NO_ENTRY = 'none';

// One entry for each value, of any length: it is replaced in one step, so a value that cannot be encrypted leaves the
// old one.
export const secureStore = {
  get: (key) => getItemAsync(key),
  async set(key, value) {
    await setItemAsync(key, value);
    // On a full disk the line above still succeeds. A removal first writes what is not on disk yet, and does report.
    await deleteItemAsync(NO_ENTRY);
  },
  delete: (key) => deleteItemAsync(key),
} satisfies SecureStore;
