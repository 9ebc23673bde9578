import { useNavigation } from 'expo-router';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { endEditing } from './editing';
import { isStrayTap } from './stray-tap';

/**
 * What every button does on a press: the field being edited reports first, then the newest `action` runs. While it runs
 * (until its promise settles) and once its screen has been left, further presses do nothing: a double tap saves one
 * quotation and opens one screen. If it `removes` something, a double tap counts as one tap.
 */
export function usePress(
  action: () => unknown,
  removes = false,
): {
  press: (event: GestureResponderEvent) => Promise<void>;
  busy: boolean;
} {
  const navigation = useNavigation();
  const [busy, setBusy] = useState(false);
  const running = useRef(false);
  const newest = useRef(action);
  useLayoutEffect(() => {
    newest.current = action;
  });

  const press = useCallback(
    async (event: GestureResponderEvent) => {
      if (isStrayTap(running, event.nativeEvent, removes) || running.current || !navigation.isFocused()) return;
      running.current = true;
      try {
        // Without a field to wait for, the action runs within the press: browsers open pickers and files only then.
        const reported = endEditing();
        if (reported) await reported;
        const result = newest.current();
        if (result instanceof Promise) {
          setBusy(true);
          await result;
        }
      } finally {
        running.current = false;
        setBusy(false);
      }
    },
    [navigation, removes],
  );

  return { press, busy };
}
