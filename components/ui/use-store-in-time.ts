import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { background } from '@/lib/platform/background';

/** Longer than from one typed character to the next. */
const PAUSE_MS = 400;

/**
 * Stores unsaved work before the app can end: a moment after each change of `work`, and when the app leaves the front. In
 * the browser the end of the page alone often comes too late.
 */
export function useStoreInTime<Work>(work: Work, store: (work: Work) => void): void {
  const newest = useRef(store);
  useLayoutEffect(() => {
    newest.current = store;
  });
  useEffect(() => {
    const pause = setTimeout(() => newest.current(work), PAUSE_MS);
    return () => clearTimeout(pause);
  }, [work]);
  useFocusEffect(useCallback(() => background.listen(() => newest.current(work)), [work]));
}
