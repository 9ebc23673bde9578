import type { BackButton } from './types';

const listeners: (() => boolean)[] = [];

export const backButton = {
  listen(listener) {
    listeners.unshift(listener);
    return () => void listeners.splice(listeners.indexOf(listener), 1);
  },
} satisfies BackButton;

/** Presses the button; false when no listener took it. */
export const pressBack = (): boolean => listeners.some((listener) => listener());
