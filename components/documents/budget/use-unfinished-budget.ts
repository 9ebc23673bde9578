import { useEffect, useEffectEvent } from 'react';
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

/** Stores the budget for the next start: the system may end the app behind a call, and a page may be reloaded. */
export function useUnfinishedBudget({ budget, hasUnsaved, takeUp }: HeldBudget) {
  const { settings } = useApp();
  useStoreInTime(budget, (held) => void (hasUnsaved() ? storeUnfinishedBudget(held) : forgetUnfinishedBudget()));

  const begin = useEffectEvent(async () => {
    const unfinished = await readUnfinishedBudget(settings);
    if (unfinished) takeUp(unfinished);
  });
  useEffect(() => {
    void begin();
    // Whoever left the screen has been asked.
    return () => void forgetUnfinishedBudget();
  }, []);
}
