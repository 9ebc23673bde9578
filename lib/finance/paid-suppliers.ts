import type { InventoryState } from '@/lib/inventory/types';
import type { FinanceTransaction } from './types';

type Records = Pick<InventoryState, 'financeTransactions' | 'purchases' | 'suppliers'>;

/** The ledger as people read it: payments are stored under the id of their order, which tells nobody whom they went to. */
export function ledgerWithSuppliers({ financeTransactions, purchases, suppliers }: Records): FinanceTransaction[] {
  const names = new Map(suppliers.map(({ id, name }) => [id, name]));
  const supplierOf = new Map(purchases.map(({ id, supplierId }) => [id, names.get(supplierId)]));
  return financeTransactions.map((transaction) => {
    const supplier = transaction.type === 'purchase_payment' && supplierOf.get(transaction.purchaseId);
    return supplier
      ? { ...transaction, concept: transaction.concept.replace(transaction.purchaseId, () => supplier) }
      : transaction;
  });
}
