import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasRoomToPin } from './room-to-pin';

/** What the live drawing of a piece needs to leave room for the page under it. */
const LEAST_HEIGHT = 550;

/** Whether a screen pins what stays above its page, as `ScrollPage` does; else it scrolls away. */
export function usePinning(leastHeight = LEAST_HEIGHT): boolean {
  const { height, fontScale } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return hasRoomToPin({ height, fontScale, top, bottom }, leastHeight);
}
