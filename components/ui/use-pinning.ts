import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasRoomToPin } from './room-to-pin';
import { useKeyboardOpen } from './use-keyboard-open';

/** What the live drawing of a piece needs to leave room for the page under it. */
const LEAST_HEIGHT = 550;

/** Whether a screen pins what stays above its page, as `ScrollPage` does; else it scrolls away. */
export function usePinning(leastHeight = LEAST_HEIGHT): boolean {
  const { height, fontScale } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return hasRoomToPin({ height, fontScale, top, bottom }, leastHeight);
}

/** Whether something pinned gives way to the keyboard. What scrolls must not: the page would move up with its field. */
export function useGivingWay(): boolean {
  const keyboardOpen = useKeyboardOpen();
  return usePinning() && keyboardOpen;
}

/** Whether there is room above for more than has to stay in sight: not in a low window, nor over the keyboard. */
export function useRoomAbove(): boolean {
  const keyboardOpen = useKeyboardOpen();
  return usePinning() && !keyboardOpen;
}
