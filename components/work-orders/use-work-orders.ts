import { router, useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useOperations } from '@/components/providers/use-operations';
import { orTell } from '@/components/ui/or-tell';
import { followHistory } from '@/lib/app-state/follow-history';
import type { WorkOrder } from '@/lib/inventory/types';
import { updateWorkOrderDetails } from '@/lib/inventory/work-orders/work-orders';
import { newestFirst } from '@/lib/records/newest-first';
import { subscribeSyncDataChanged } from '@/lib/sync/data-changes';
import { useOpenNeeds } from './use-open-needs';

const NONE: readonly WorkOrder[] = [];

export type OrderDetails = Pick<WorkOrder, 'responsible' | 'priority' | 'note'>;

/** The orders as the screen lists them, which editor is open, and what can be done to them. */
export function useWorkOrders() {
  const { settings, updateQuotationStatus } = useApp();
  const { record, loadFailed, reload, change } = useOperations();
  const [edited, setEdited] = useState<WorkOrder | null>(null);
  const [startingId, setStartingId] = useState<string | null>(null);
  const [prepared, setPrepared] = useState(false);

  const prepare = useCallback(async () => {
    await followHistory(settings);
    setPrepared(true);
  }, [settings]);

  useFocusEffect(useCallback(() => void prepare(), [prepare]));
  useEffect(() => subscribeSyncDataChanged(() => void prepare()), [prepare]);

  const workOrders = record?.workOrders ?? NONE;
  return {
    /** Waits for the missing orders: "none" would be untrue until then. */
    record: prepared ? record : null,
    loadFailed,
    reload: async () => {
      await reload();
      await prepare();
    },
    orders: useMemo(
      () =>
        newestFirst(
          workOrders.filter(({ status }) => status !== 'cancelled'),
          ({ updatedAt }) => updatedAt,
        ),
      [workOrders],
    ),
    needsOf: useOpenNeeds(record),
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
