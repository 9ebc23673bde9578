import type { Background } from './types';

export const background = {
  listen(listener) {
    const change = () => {
      if (document.visibilityState === 'hidden') listener();
    };
    document.addEventListener('visibilitychange', change);
    // A page that is reloaded is hidden only at its very end: a write that begins then is cut off.
    window.addEventListener('beforeunload', listener);
    return () => {
      document.removeEventListener('visibilitychange', change);
      window.removeEventListener('beforeunload', listener);
    };
  },
} satisfies Background;
