import type { Locks } from './types';

/** On Android the app is open once. */
export const locks = {
  alone: (_name, task) => task(),
  keep: async (_name) => true,
  letGo: (_name) => undefined,
} satisfies Locks;
