const listeners = new Set<() => void>();

/** Tells whoever exchanges records with the server that something was saved. Never waits for the exchange. */
export function requestSyncAfterSave(): void {
  for (const listener of listeners) listener();
}

/** Gives the function that ends the subscription. */
export function subscribeSyncRequested(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
