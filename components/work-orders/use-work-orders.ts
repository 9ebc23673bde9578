import { router, useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useOperations } from '@/components/providers/use-operations';
import { orTell } from '@/components/ui/or-tell';
import { readHistory } from '@/lib/history/history-store';
import { readableQuotation } from '@/lib/history/import-quotation';
import type { WorkOrder } from '@/lib/inventory/types';
import { cancelOrdersOfDeletedQuotations, createMissingWorkOrders } from '@/lib/inventory/work-orders/missing-orders';
import { updateWorkOrderDetails } from '@/lib/inventory/work-orders/work-orders';
import type { Quotation } from '@/lib/quote/quotation';
import { newestFirst } from '@/lib/records/newest-first';
import { subscribeSyncDataChanged } from '@/lib/sync/data-changes';

const NONE: readonly WorkOrder[] = [];

export type OrderDetails = Pick<WorkOrder, 'responsible' | 'priority' | 'note'>;

/** The orders as the screen lists them, which editor is open, and what can be done to them. */
export function useWorkOrders() {
  const { updateQuotationStatus } = useApp();
  const { record, loadFailed, reload, change } = useOperations();
  const [edited, setEdited] = useState<WorkOrder | null>(null);
  const [startingId, setStartingId] = useState<string | null>(null);
  const [prepared, setPrepared] = useState(false);

  const addMissingOrders = useCallback(async () => {
    try {
      // As stored at this moment: the list of the app can be older, and an order cancelled just now would come back.
      const history = await readHistory();
      const quotations = history.flatMap(readableQuotation);
      // A damaged quotation can't be read, but it still exists.
      const stored = new Set(history.map((entry: Quotation | null) => String(entry?.id)));
      await change((state) =>
        createMissingWorkOrders(
          cancelOrdersOfDeletedQuotations(state, (id) => stored.has(id)),
          quotations,
        ),
      );
    } catch (error) {
      console.error('Error adding work orders:', error);
    } finally {
      setPrepared(true);
    }
  }, [change]);

  useFocusEffect(useCallback(() => void addMissingOrders(), [addMissingOrders]));
  useEffect(() => subscribeSyncDataChanged(() => void addMissingOrders()), [addMissingOrders]);

  const workOrders = record?.workOrders ?? NONE;
  return {
    /** Waits for the missing orders: "none" would be untrue until then. */
    record: prepared ? record : null,
    loadFailed,
    reload: async () => {
      await reload();
      await addMissingOrders();
    },
    orders: useMemo(
      () =>
        newestFirst(
          workOrders.filter(({ status }) => status !== 'cancelled'),
          ({ updatedAt }) => updatedAt,
        ),
      [workOrders],
    ),
    edited,
    edit: setEdited,
    endEditing: () => setEdited(null),
    /** Rejects with what the open editor shows. */
    saveDetails: (id: string, details: OrderDetails) => change((state) => updateWorkOrderDetails(state, id, details)),
    startingId,
    /** By the quotation's status, as in the saved quotations, so that both say the same. */
    startProduction: async ({ id, quotationId }: WorkOrder) => {
      setStartingId(id);
      const started = await orTell(() => updateQuotationStatus(quotationId, 'en_proceso'));
      setStartingId(null);
      if (started) openProduction();
    },
    openProduction,
  };
}

const openProduction = () => router.push('/production');

export type WorkOrders = ReturnType<typeof useWorkOrders>;
