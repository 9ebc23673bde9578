import { newContract } from '@/lib/quote/contract';
import type { AppSettings } from '@/lib/settings/types';
import { unfinishedWork } from '@/lib/storage/unfinished-work';
import { newBudget, type Budget } from './budget';

const unfinished = unfinishedWork('@tolvarinesca_unfinished_budget_v1');

/** For the next time that its screen opens: the browser's back button, or the end of the app, closes it unasked. */
export const storeUnfinishedBudget = (budget: Budget): Promise<void> => unfinished.store(budget);

export const forgetUnfinishedBudget = unfinished.forget;

/** What an earlier version didn't store is as in a new budget. */
export async function readUnfinishedBudget(settings: AppSettings): Promise<Budget | null> {
  const stored = await unfinished.read();
  if (!stored) return null;
  const budget: Budget = { ...newBudget(settings), ...stored };
  return { ...budget, contract: { ...newContract(), ...budget.contract } };
}
