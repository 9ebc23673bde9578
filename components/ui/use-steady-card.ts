import { useCallback, useLayoutEffect, useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';

/** Keeps a pressed card of a list under the finger while the open card above it closes. */
export function useSteadyCard<Row>(toggle: (id: string) => void) {
  const list = useRef<FlatList<Row>>(null);
  const offset = useRef(0);
  const pressed = useRef<{ head: View; top: number } | null>(null);

  useLayoutEffect(() => {
    if (!pressed.current) return;
    const { head, top } = pressed.current;
    pressed.current = null;
    const moved = head.getBoundingClientRect().top - top;
    if (head.isConnected && moved !== 0) {
      list.current?.scrollToOffset({ offset: offset.current + moved, animated: false });
    }
  });

  const press = useCallback(
    (id: string, head: View | null) => {
      if (head) pressed.current = { head, top: head.getBoundingClientRect().top };
      toggle(id);
    },
    [toggle],
  );

  return {
    list,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
    press,
  };
}
