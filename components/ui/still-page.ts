import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On Android the view that holds a touch says itself whether the page may scroll under it. */
export function useStillPage(_area: RefObject<View | null>, _held: RefObject<object | null>): void {}
