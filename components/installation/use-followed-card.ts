import { useCallback, useLayoutEffect, useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';

/**
 * Keeps the pressed card where it is on the screen while the list around it changes: the open card above it closes, or
 * its own change takes it to the top of the list. `toggle` opens and closes a card.
 */
export function useFollowedCard<Row>(toggle: (id: string) => void) {
  const list = useRef<FlatList<Row>>(null);
  /** Stands above the first card and tells how far it has scrolled. */
  const listHead = useRef<View>(null);
  const offset = useRef(0);
  const followed = useRef<{ head: View; place: number } | null>(null);

  useLayoutEffect(() => {
    const card = followed.current;
    if (!card) return;
    const place = placeIn(listHead.current, card.head);
    const moved = place - card.place;
    card.place = place;
    if (card.head.isConnected && Math.abs(moved) > 1) {
      list.current?.scrollToOffset({ offset: offset.current + moved, animated: false });
    }
  });

  const press = useCallback(
    (id: string, head: View | null) => {
      followed.current = head && { head, place: placeIn(listHead.current, head) };
      toggle(id);
    },
    [toggle],
  );

  return {
    list,
    listHead,
    press,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
  };
}

const placeIn = (listHead: View | null, head: View): number =>
  head.getBoundingClientRect().top - (listHead?.getBoundingClientRect().top ?? 0);
