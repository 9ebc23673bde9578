import { isAccepted } from '@/lib/history/quote-figures';
import type { PurchaseOrder } from '@/lib/inventory/purchase-types';
import type { InventoryState } from '@/lib/inventory/types';
import type { Quotation } from '@/lib/quote/quotation';
import { roundTo } from '@/lib/records/rounding';
import { isOwed, purchaseCurrency, purchaseDebt, quotationCurrency, quotationGrandTotal } from './ledger';
import type { FinanceTransaction } from './types';

export interface QuotationBalance {
  quotation: Quotation;
  total: number;
  paid: number;
  balance: number;
}

/** The quotations that clients still owe money for; those that they have accepted come first, each in the order given. */
export function quotationBalances(
  quotations: readonly Quotation[],
  { financeTransactions }: Pick<InventoryState, 'financeTransactions'>,
  defaultCurrency?: string,
): QuotationBalance[] {
  const paidFor = paidById(financeTransactions, (each) => (each.type === 'quote_payment' ? each.quotationId : null));
  return quotations
    .map((quotation) => {
      const total = quotationGrandTotal(quotation);
      const paid = paidFor(quotation.id);
      return { quotation, total, paid, balance: roundTo(total - paid, 2) };
    })
    .filter(({ quotation, balance }) => isOwed(balance, quotationCurrency(quotation, defaultCurrency)))
    .sort((one, other) => Number(isAccepted(other.quotation)) - Number(isAccepted(one.quotation)));
}

export interface PurchaseBalance {
  purchase: PurchaseOrder;
  paid: number;
  /** Null while a line has no price. */
  balance: number | null;
}

/** The orders that the workshop still owes money for; those whose total nobody knows yet come last. */
export function purchaseBalances({
  purchases,
  financeTransactions,
}: Pick<InventoryState, 'purchases' | 'financeTransactions'>): PurchaseBalance[] {
  const paidFor = paidById(financeTransactions, (each) => (each.type === 'purchase_payment' ? each.purchaseId : null));
  return purchases
    .map((purchase) => {
      const total = purchaseDebt(purchase);
      const paid = paidFor(purchase.id);
      return { purchase, paid, balance: total === null ? null : roundTo(total - paid, 2) };
    })
    .filter(({ purchase, balance }) => balance === null || isOwed(balance, purchaseCurrency(purchase)))
    .sort((one, other) => Number(one.balance === null) - Number(other.balance === null));
}

/** The whole ledger is gone through once, not for each quotation: it holds years of payments. */
function paidById(
  transactions: readonly FinanceTransaction[],
  idOf: (transaction: FinanceTransaction) => string | null,
): (id: string) => number {
  const sums = new Map<string, number>();
  for (const transaction of transactions) {
    const id = idOf(transaction);
    if (id !== null) sums.set(id, (sums.get(id) ?? 0) + transaction.amount);
  }
  return (id) => roundTo(sums.get(id) ?? 0, 2);
}
