import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type GestureResponderEvent } from 'react-native';

const LONGEST_TAP_MS = 350;
/** In screen units. */
const FARTHEST_TAP = 10;
const OPENING_MS = 1200;

/**
 * A tap opens the leaves of a drawing, the next one closes them, from wherever they stand. `area` goes to the PressArea
 * around the drawing. A finger that rests or wanders is scrolling, not tapping.
 */
export function useTapToOpen() {
  const [open, setOpen] = useState(false);
  const [progress, setProgress] = useState(0);
  const [leaves] = useState(() => new Animated.Value(0));
  const finger = useRef({ pageX: 0, pageY: 0, wandered: false });

  useEffect(() => {
    const listener = leaves.addListener(({ value }) => setProgress(value));
    return () => {
      leaves.stopAnimation();
      leaves.removeListener(listener);
    };
  }, [leaves]);

  const toggle = () => {
    setOpen(!open);
    // The drawing follows on the script thread: its leaves are moved by the progress, not by a style.
    const easing = Easing.inOut(Easing.cubic);
    Animated.timing(leaves, { toValue: open ? 0 : 1, duration: OPENING_MS, easing, useNativeDriver: false }).start();
  };

  const area = {
    delayLongPress: LONGEST_TAP_MS,
    // A press is no press any more once it was a long one, but only where someone listens for long ones.
    onLongPress: () => undefined,
    onPressIn: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      finger.current = { pageX, pageY, wandered: false };
    },
    onPressMove: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      const distance = Math.hypot(pageX - finger.current.pageX, pageY - finger.current.pageY);
      if (distance > FARTHEST_TAP) finger.current.wandered = true;
    },
    onPress: () => {
      if (!finger.current.wandered) toggle();
      finger.current.wandered = false;
    },
  };
  return { open, progress, area };
}
