import type { BackButton } from './types';

const listeners: (() => boolean)[] = [];

// Releasing the key counts, as it does for modals. They hear it on the document and keep it from the window.
function press(event: KeyboardEvent) {
  if (event.key === 'Escape') listeners.toReversed().some((listener) => listener());
}

export const backButton = {
  listen(listener) {
    // An own function for each call: a listener that is added twice is removed once.
    const entry = () => listener();
    if (listeners.push(entry) === 1) window.addEventListener('keyup', press);
    return () => {
      const place = listeners.indexOf(entry);
      if (place >= 0) listeners.splice(place, 1);
      if (listeners.length === 0) window.removeEventListener('keyup', press);
    };
  },
} satisfies BackButton;
