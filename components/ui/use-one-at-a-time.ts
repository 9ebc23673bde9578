import { useRef } from 'react';

/** Runs a task unless one of this place is still running: two buttons can lead to the same save. */
export function useOneAtATime() {
  const running = useRef(false);
  return async (task: () => Promise<void>): Promise<void> => {
    if (running.current) return;
    running.current = true;
    try {
      await task();
    } finally {
      running.current = false;
    }
  };
}
