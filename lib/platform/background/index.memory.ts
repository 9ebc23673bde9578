/*
 * Keeps listeners in memory and calls them when leaveFront is called, without any system event.
 */
import type { Background } from './types';

const listeners = new Set<() => void>();

export const background = {
  listen(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
} satisfies Background;

export const leaveFront = (): void => listeners.forEach((listener) => listener());
