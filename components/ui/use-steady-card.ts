import { useCallback, useLayoutEffect, useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';

/**
 * Keeps a pressed card of a list under the finger while the open card above it closes. A list whose cards change places
 * hands `listHead` to what stands above the first of them: there the card is followed wherever a later change takes it.
 */
export function useSteadyCard<Row>(toggle: (id: string) => void) {
  const list = useRef<FlatList<Row>>(null);
  const listHead = useRef<View>(null);
  const offset = useRef(0);
  const pressed = useRef<{ head: View; place: number } | null>(null);

  useLayoutEffect(() => {
    if (!pressed.current) return;
    const { head, place } = pressed.current;
    const now = placeOf(head, listHead.current);
    // Without the head a later change can't be told from scrolling.
    pressed.current = listHead.current && { head, place: now };
    if (head.isConnected && now !== place) {
      list.current?.scrollToOffset({ offset: offset.current + now - place, animated: false });
    }
  });

  const press = useCallback(
    (id: string, head: View | null) => {
      if (head) pressed.current = { head, place: placeOf(head, listHead.current) };
      toggle(id);
    },
    [toggle],
  );

  return {
    list,
    listHead,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
    press,
  };
}

/** Under the list's head, else on the screen. Rounded: scrolling leaves fractions of a point. */
const placeOf = (head: View, listHead: View | null): number =>
  Math.round(head.getBoundingClientRect().top - (listHead?.getBoundingClientRect().top ?? 0));
