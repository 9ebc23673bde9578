/*
 * Turns React Native's app state changes into two separate signals, leaving for the background and
 * becoming active; other states call no listener.
 */
import { AppState, type AppStateStatus } from 'react-native';
import type { Background } from './types';

export const background = {
  listen: (listener) => listenTo('background', listener),
  listenToReturn: (listener) => listenTo('active', listener),
} satisfies Background;

function listenTo(awaited: AppStateStatus, listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === awaited) listener();
  });
  return () => subscription.remove();
}
