import type { ScrollViewProps } from 'react-native';

/** In the browser "on-drag" means any scrolling: a field would lose the focus while it is brought into view. */
export const keyboardScrolling: ScrollViewProps = { keyboardShouldPersistTaps: 'handled' };
