import { useEffect, useInsertionEffect, useLayoutEffect, useRef } from 'react';

/** Also of a button that has lost the focus since, as one does while it makes the document that the dialog offers. */
let lastFocused: HTMLElement | null = null;
document.addEventListener('focusin', ({ target }) => {
  lastFocused = target as HTMLElement;
});

/**
 * In a dialog: gives the focus back to the button that opened it. The dialog itself remembers only what had the focus
 * once its first field had taken it, and the Tab key would start at the top of the page again.
 */
export function ReturnFocus(): null {
  const opener = useRef<HTMLElement | null>(null);
  const scrollBack = useRef<() => void>(undefined);
  // Runs before fields take the focus.
  useInsertionEffect(() => {
    opener.current = lastFocused;
  }, []);
  useLayoutEffect(() => {
    // Whoever presses a button of the page while the dialog fades has moved on. The dialog takes the focus back in the
    // same moment, so nobody hears of it later.
    const moveOn = ({ target }: FocusEvent) => {
      if (target instanceof HTMLElement && document.getElementById('root')?.contains(target)) opener.current = target;
    };
    document.addEventListener('focus', moveOn, true);
    return () => {
      document.removeEventListener('focus', moveOn, true);
      // Between this and the next cleanup the dialog gives the focus back its own way and scrolls to where it went. Who
      // has scrolled on while the dialog faded would press something else than what was under the finger.
      scrollBack.current = keepScrolled(opener.current);
    };
  }, []);
  useEffect(
    () => () => {
      // A button that is making a document can't take the focus, but opens the next dialog all the same.
      lastFocused = opener.current;
      opener.current?.focus({ preventScroll: true });
      scrollBack.current?.();
    },
    [],
  );
  return null;
}

/** Gives the function that scrolls everything around the element back to where it stands now. */
function keepScrolled(element: HTMLElement | null): () => void {
  const places: [Element, number][] = [];
  for (let around = element?.parentElement; around; around = around.parentElement) {
    places.push([around, around.scrollTop]);
  }
  return () => places.forEach(([around, top]) => (around.scrollTop = top));
}
