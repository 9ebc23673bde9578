import type { ScrollViewProps } from 'react-native';

/** For every list with fields or buttons: a tap works while the keyboard is open, and dragging the list hides it. */
export const keyboardScrolling: ScrollViewProps = {
  keyboardShouldPersistTaps: 'handled',
  keyboardDismissMode: 'on-drag',
};
