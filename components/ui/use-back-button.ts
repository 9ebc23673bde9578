import { useFocusEffect } from 'expo-router';
import { useCallback, useLayoutEffect, useRef } from 'react';
import { backButton } from '@/lib/platform/back-button';

/** Hears Android's back button while the screen is in front; `listener` gives true when it took the press. */
export function useBackButton(listener: () => boolean): void {
  const newest = useRef(listener);
  useLayoutEffect(() => {
    newest.current = listener;
  });
  useFocusEffect(useCallback(() => backButton.listen(() => newest.current()), []));
}
