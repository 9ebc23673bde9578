/*
 * Gives the screens a function that lists the open needs of an order, worked out from the
 * inventory record and the jobs in the history that are over. Without a record the list is empty.
 */
import { useCallback, useMemo } from 'react';
import { useApp } from '@/components/providers/app-provider';
import type { InventoryReservation, InventoryState, WorkOrder } from '@/lib/inventory/types';
import { openNeeds } from '@/lib/inventory/work-orders/order-material';
import { jobsThatAreOver } from '@/lib/quote/finished-quotations';

/** Tells of each order what somebody still has to see to. */
export function useOpenNeeds(record: InventoryState | null): (order: WorkOrder) => InventoryReservation[] {
  const { history } = useApp();
  const isOver = useMemo(() => jobsThatAreOver(history), [history]);
  return useCallback((order) => (record ? openNeeds(record, order, isOver) : []), [record, isOver]);
}
