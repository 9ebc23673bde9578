import { useEffect, type RefObject } from 'react';
import type { View } from 'react-native';

/** Browsers scroll the page under a held bar, unless a listener that they wait for stops them. */
export function useStillPage(area: RefObject<View | null>, held: RefObject<object | null>): void {
  useEffect(() => {
    const element = area.current as HTMLElement | null;
    const keepStill = (event: TouchEvent) => {
      if (held.current && event.cancelable) event.preventDefault();
    };
    element?.addEventListener('touchmove', keepStill, { passive: false });
    return () => element?.removeEventListener('touchmove', keepStill);
  }, [area, held]);
}
