import { useEffect, useRef } from 'react';

const STEP_MS = 24;

/** Fingers report more often than a screen is drawn: what comes within one step is applied as one change. */
export function useGatheredSteps<Change extends object>(apply: (change: Change) => void) {
  const pending = useRef<{ change: Change; timer: ReturnType<typeof setTimeout> } | null>(null);
  // A screen that is left takes no more changes.
  useEffect(() => () => clearTimeout(pending.current?.timer), []);

  const applyNow = () => {
    const step = pending.current;
    if (!step) return;
    clearTimeout(step.timer);
    pending.current = null;
    apply(step.change);
  };
  const gather = (change: Change) => {
    const timer = pending.current?.timer ?? setTimeout(applyNow, STEP_MS);
    pending.current = { change: { ...pending.current?.change, ...change }, timer };
  };
  return { gather, applyNow };
}
