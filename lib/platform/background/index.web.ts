import type { Background } from './types';

export const background = {
  // A page that is reloaded is hidden only at its very end: a write that begins then is cut off.
  listen: (listener) => listenTo('hidden', 'beforeunload', listener),
  // Of two windows beside each other none is hidden.
  listenToReturn: (listener) => listenTo('visible', 'focus', listener),
} satisfies Background;

function listenTo(awaited: DocumentVisibilityState, ofWindow: 'beforeunload' | 'focus', listener: () => void) {
  const change = () => {
    if (document.visibilityState === awaited) listener();
  };
  document.addEventListener('visibilitychange', change);
  window.addEventListener(ofWindow, listener);
  return () => {
    document.removeEventListener('visibilitychange', change);
    window.removeEventListener(ofWindow, listener);
  };
}
