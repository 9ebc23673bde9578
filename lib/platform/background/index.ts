import { AppState } from 'react-native';
import type { Background } from './types';

export const background = {
  listen(listener) {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') listener();
    });
    return () => subscription.remove();
  },
} satisfies Background;
