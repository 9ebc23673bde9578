import type { AppSettings } from '@/lib/settings/types';

type Listener = (settings: AppSettings) => void;

const listeners = new Set<Listener>();

/** Hears the whole settings record after the save of each change, in the order of the changes. Gives the unsubscribe. */
export function subscribeToPersistedSettings(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function announcePersistedSettings(settings: AppSettings): void {
  for (const listener of listeners) listener(settings);
}
