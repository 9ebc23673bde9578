import { useEffect, useEffectEvent } from 'react';
import { useApp } from '@/components/providers/app-provider';
import type { Budget } from '@/lib/documents/budget/budget';
import {
  forgetUnfinishedBudget,
  readUnfinishedBudget,
  storeUnfinishedBudget,
} from '@/lib/documents/budget/unfinished-budget';
import { background } from '@/lib/platform/background';

interface HeldBudget {
  budget: Budget;
  hasUnsaved: () => boolean;
  /** Gets the budget in whose midst the app ended the last time. */
  takeUp: (budget: Budget) => void;
}

/** Keeps the budget for the next start while the app is in the background, where the system may end it. */
export function useUnfinishedBudget({ budget, hasUnsaved, takeUp }: HeldBudget) {
  const { settings } = useApp();
  const begin = useEffectEvent(async () => {
    const unfinished = await readUnfinishedBudget(settings);
    if (unfinished) takeUp(unfinished);
  });
  const keep = useEffectEvent(() => void (hasUnsaved() ? storeUnfinishedBudget(budget) : forgetUnfinishedBudget()));

  useEffect(() => {
    void begin();
    const stopListening = background.listen(() => keep());
    return () => {
      stopListening();
      // Whoever left the screen has been asked.
      void forgetUnfinishedBudget();
    };
  }, []);
}
