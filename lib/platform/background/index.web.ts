import type { Background } from './types';

export const background = {
  listen(listener) {
    const change = () => {
      if (document.visibilityState === 'hidden') listener();
    };
    document.addEventListener('visibilitychange', change);
    return () => document.removeEventListener('visibilitychange', change);
  },
} satisfies Background;
