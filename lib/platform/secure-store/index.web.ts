import type { SecureStore } from './types';

// The browser has no key store. A secret lives no longer than its tab.
export const secureStore = {
  get: async (key) => sessionStorage.getItem(key),
  set: async (key, value) => sessionStorage.setItem(key, value),
  delete: async (key) => sessionStorage.removeItem(key),
} satisfies SecureStore;
