import { keyValueStore } from '@/lib/platform/key-value';

/**
 * Sets a text that can't be read aside under a key of its own, before a new record takes its place: what the workshop
 * lost may still be picked out of it by hand.
 */
export async function keepDamagedText(place: string, text: string | null): Promise<void> {
  const ownKey = `${place}_damaged`;
  if (text && (await keyValueStore.get(ownKey)) !== text) await keyValueStore.set(ownKey, text);
}
