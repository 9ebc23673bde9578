import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardOpen } from './use-keyboard-open';

/** Room under the buttons at the lower edge: the system's own lie there, but the keyboard covers them. */
export function useFooterInset(): number {
  const { bottom } = useSafeAreaInsets();
  return Math.max(useKeyboardOpen() ? 0 : bottom, 12);
}
