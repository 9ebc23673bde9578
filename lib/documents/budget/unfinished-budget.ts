import { newContract } from '@/lib/quote/contract';
import type { AppSettings } from '@/lib/settings/types';
import { unfinishedWork } from '@/lib/storage/unfinished-work';
import { newBudget, type Budget } from './budget';

export const unfinishedBudget = unfinishedWork('@tolvarinesca_unfinished_budget_v1');

/** What an earlier version didn't store is as in a new budget. */
export function budgetFrom(stored: Partial<Budget>, settings: AppSettings): Budget {
  const budget: Budget = { ...newBudget(settings), ...stored };
  return { ...budget, contract: { ...newContract(), ...budget.contract } };
}
