import { useEffect, useEffectEvent, useRef } from 'react';
import { background } from '@/lib/platform/background';
import type { UnfinishedWork } from '@/lib/storage/unfinished-work';
import { useStoreInTime } from './use-store-in-time';

interface UnfinishedEntry<Entry extends object> {
  kept: UnfinishedWork;
  /** What is kept: as JSON, and another object after each change. */
  entry: Entry;
  /** Where `entry` is too large to be stored after each change: what has to change instead. */
  storedWith?: unknown;
  hasUnsaved: () => boolean;
  /** Gets the entry with which the screen closed the last time. What was typed since it opened goes before that. */
  takeUp: (entry: Entry) => unknown;
  /** Whether `takeUp` can't join the two: then the entry of another tab is left alone while something is typed here. */
  isWhole?: boolean;
}

/**
 * Keeps what is typed for the next time that its screen opens: in the background the system may end the app, and the way
 * to the home screen, or the browser's own back button, closes the screen without a question. Gives what forgets the entry,
 * for whoever leaves without saving.
 */
export function useUnfinishedEntry<Entry extends object>({
  kept,
  entry,
  storedWith = entry,
  hasUnsaved,
  takeUp,
  isWhole = false,
}: UnfinishedEntry<Entry>): () => void {
  const isRead = useRef(false);
  const isGivenUp = useRef(false);
  const begin = useEffectEvent(async () => {
    const unfinished = await kept.read();
    if (unfinished) await takeUp(unfinished as Entry);
    isRead.current = true;
  });
  const keep = () => {
    if (hasUnsaved() && !isGivenUp.current) void kept.store(entry);
    // Whoever leaves at once hasn't seen yet what was stored.
    else if (isRead.current) void kept.forget();
  };
  useStoreInTime(storedWith, keep);

  const keepLast = useEffectEvent(keep);
  useEffect(() => {
    void begin();
    return () => {
      keepLast();
      void kept.letGo();
    };
  }, [kept]);

  /** Another tab that had the entry may have closed its screen meanwhile. */
  const askAgain = useEffectEvent(async () => {
    if ((isWhole && hasUnsaved()) || (await kept.isOurs())) return;
    void kept.letGo();
    void begin();
  });
  useEffect(() => background.listenToReturn(() => void askAgain()), []);

  return () => (isGivenUp.current = true);
}
