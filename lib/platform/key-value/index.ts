/*
 * Hands each call to Expo's SQLite-backed store; remove waits for the deletion but drops its
 * result.
 */
import Storage from 'expo-sqlite/kv-store';
import type { KeyValueStore } from './types';

export const keyValueStore = {
  get: (key) => Storage.getItemAsync(key),
  set: (key, text) => Storage.setItemAsync(key, text),
  remove: async (key) => void (await Storage.removeItemAsync(key)),
} satisfies KeyValueStore;
