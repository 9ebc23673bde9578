import type { InventoryReservation, InventoryState } from '@/lib/inventory/types';
import type { PurchaseLine } from './types';

/** What arrives of one line. */
export interface Receipt {
  line: PurchaseLine;
  count: number;
  location: string;
  receivedAt: string;
  /** Null when nobody waits for the material any more. */
  reservation: InventoryReservation | null;
}

export const isInProduction = (
  { workOrders }: Pick<InventoryState, 'workOrders'>,
  { workOrderId }: Pick<InventoryReservation, 'workOrderId'>,
): boolean => workOrders.some(({ id, status }) => id === workOrderId && status === 'in_production');
