/*
 * Tells a new listener the state before watch even returns; each set tells all listeners, even
 * when nothing changed.
 */
import type { Network } from './types';

const listeners = new Set<(online: boolean) => void>();
let online = true;

export const network = {
  watch(listener) {
    listeners.add(listener);
    listener(online);
    return () => listeners.delete(listener);
  },
} satisfies Network;

export const memoryNetwork = {
  set(connected: boolean) {
    online = connected;
    listeners.forEach((listener) => listener(connected));
  },
};
