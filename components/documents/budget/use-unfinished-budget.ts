import { useEffect, useEffectEvent, useRef } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useStoreInTime } from '@/components/ui/use-store-in-time';
import type { Budget } from '@/lib/documents/budget/budget';
import {
  forgetUnfinishedBudget,
  readUnfinishedBudget,
  storeUnfinishedBudget,
} from '@/lib/documents/budget/unfinished-budget';

interface HeldBudget {
  budget: Budget;
  hasUnsaved: () => boolean;
  /** Gets the budget in whose midst the app ended the last time. */
  takeUp: (budget: Budget) => void;
}

/**
 * Keeps the budget for the next time that its screen opens: in the background the system may end the app, and the browser's
 * own back button leaves the screen without a question.
 */
export function useUnfinishedBudget({ budget, hasUnsaved, takeUp }: HeldBudget) {
  const { settings } = useApp();
  const isRead = useRef(false);
  const begin = useEffectEvent(async () => {
    const unfinished = await readUnfinishedBudget(settings);
    if (unfinished) takeUp(unfinished);
    isRead.current = true;
  });
  const keep = () => {
    if (hasUnsaved()) void storeUnfinishedBudget(budget);
    // Whoever leaves at once hasn't seen yet what was stored.
    else if (isRead.current) void forgetUnfinishedBudget();
  };
  // Its photos are part of the record: with them each typed word would write megabytes.
  const { projectPhotos } = budget.contract;
  useStoreInTime<unknown>(projectPhotos.length > 0 ? projectPhotos : budget, keep);

  const keepLast = useEffectEvent(keep);
  useEffect(() => {
    void begin();
    return () => keepLast();
  }, []);
}
