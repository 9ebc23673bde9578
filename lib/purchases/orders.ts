/*
 * Finds a purchase, tells which of its lines are charged, and puts a changed purchase back into a
 * new state.
 */
import type { PurchaseLine, PurchaseOrder } from '@/lib/inventory/purchase-types';
import type { InventoryState } from '@/lib/inventory/types';
import { withEntry } from '@/lib/records/with-entry';

type Purchases = Pick<InventoryState, 'purchases'>;

/**
 * Throws for an unknown id, so callers needn't handle a missing purchase.
 */
export function purchaseById({ purchases }: Purchases, id: string): PurchaseOrder {
  const purchase = purchases.find((each) => each.id === id);
  if (!purchase) throw new Error('La compra no existe.');
  return purchase;
}

/** What the supplier charges: all that was ordered, but of a cancelled order only what had come by then. */
export const chargedLines = ({ status, lines }: Pick<PurchaseOrder, 'status' | 'lines'>): PurchaseLine[] =>
  status === 'cancelled'
    ? lines
        .filter(({ receivedQuantity }) => receivedQuantity > 0)
        .map((line) => ({ ...line, quantity: line.receivedQuantity }))
    : lines;

/**
 * The time is set last and so wins over one in the change. The purchase and the whole state get
 * the same time.
 */
export function changePurchase(
  state: InventoryState,
  purchase: PurchaseOrder,
  change: Partial<PurchaseOrder>,
  updatedAt: string,
): InventoryState {
  const changed = { ...purchase, ...change, updatedAt };
  return { ...state, updatedAt, purchases: withEntry(state.purchases, purchase, changed) };
}
