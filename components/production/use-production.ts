import { useMemo, useState } from 'react';
import { useOperations } from '@/components/providers/use-operations';
import { orTell } from '@/components/ui/or-tell';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { useOpenNeeds } from '@/components/work-orders/use-open-needs';
import type { InventoryState, ProductionAdjustment, WorkOrder } from '@/lib/inventory/types';
import type { AdjustmentKind } from '@/lib/inventory/work-orders/adjustment-entry';
import { applyProductionAdjustment } from '@/lib/inventory/work-orders/production-adjustment';
import { completeWorkOrder, workOrderById } from '@/lib/inventory/work-orders/work-orders';
import { uiText } from '@/lib/localization/ui-text';
import { newestFirst } from '@/lib/records/newest-first';

const NONE: readonly WorkOrder[] = [];

/** What the workshop makes and has made, which dialog is open, and what can be booked. */
export function useProduction() {
  const askFirst = useAskFirst();
  const { record, loadFailed, reload, change } = useOperations();
  const [adjusted, setAdjusted] = useState<{ order: WorkOrder; kind: AdjustmentKind } | null>(null);

  const workOrders = record?.workOrders ?? NONE;
  return {
    record,
    loadFailed,
    reload,
    orders: useMemo(() => inOrderOfWork(workOrders), [workOrders]),
    needsOf: useOpenNeeds(record),
    /** The order whose material is being adjusted. */
    adjusted,
    beginAdjustment: (order: WorkOrder, kind: AdjustmentKind) => setAdjusted({ order, kind }),
    endAdjustment: () => setAdjusted(null),
    /** Rejects with what the open dialog shows. */
    adjust: (adjustment: ProductionAdjustment) => change((state) => applyProductionAdjustment(state, adjustment)),
    finish: ({ id }: WorkOrder) =>
      askFirst({
        title: uiText('Terminar producción'),
        message: uiText('La orden quedará terminada. Los movimientos de inventario no se eliminarán.'),
        button: uiText('Terminar'),
        harmless: true,
        onAgree: () => void orTell(() => change((state) => finishOnce(state, id))),
      }),
  };
}

export type Production = ReturnType<typeof useProduction>;

/** The button stays until the end is stored: who presses it again meanwhile, and agrees again, has finished the order. */
const finishOnce = (state: InventoryState, id: string): InventoryState =>
  workOrderById(state, id).status === 'completed' ? state : completeWorkOrder(state, id);

/** What is being made, then what is finished; of each the last changed first. */
function inOrderOfWork(workOrders: readonly WorkOrder[]): WorkOrder[] {
  const newest = newestFirst(workOrders, ({ updatedAt }) => updatedAt);
  return (['in_production', 'completed'] as const).flatMap((wanted) =>
    newest.filter(({ status }) => status === wanted),
  );
}
