/*
 * Gathers the state and the actions of the purchases screen in one object. Shortages, sorted
 * orders and origins are derived from the operations record, and the actions send an update
 * function through change, which supplies the state to work on. Two pieces of local state say
 * which dialog is open: a flag for a new order, and the chosen line for a receipt. Failures take
 * two ways: the direct actions report them themselves, while the dialogs' actions reject so that
 * the dialog can show the reason.
 */
import { useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { useOperations } from '@/components/providers/use-operations';
import { orTell } from '@/components/ui/or-tell';
import type { PurchaseLine, PurchaseOrder } from '@/lib/inventory/purchase-types';
import { errorWith } from '@/lib/localization/error-text';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { candidatesOfOpenJobs } from '@/lib/purchases/candidates';
import { needOrigins } from '@/lib/purchases/need-origin';
import { cancelPurchaseOrder, createPurchaseOrder, markPurchaseOrdered } from '@/lib/purchases/purchasing';
import { receivePurchaseLine } from '@/lib/purchases/receiving';
import { cancelledQuotationIds } from '@/lib/quote/finished-quotations';
import { isoNow } from '@/lib/records/iso-now';
import { newestFirst } from '@/lib/records/newest-first';

/** What is missing, what is on order, and all that can be done to it. */
export function usePurchases() {
  // The history of quotations is needed twice: to find the shortages of open jobs, and to tell a
  // receipt which quotations were cancelled.
  const { settings, history } = useApp();
  const { language, measurementPreferences } = useLocalization();
  const { record, loadFailed, reload, change } = useOperations();
  const [ordering, setOrdering] = useState(false);
  // The order's id is kept beside the line because receiving needs both to find the line in the
  // record.
  const [received, setReceived] = useState<{ purchaseId: string; line: PurchaseLine } | null>(null);

  // The memos inside this object are hooks and run in the same order on each render, so they
  // mustn't be moved behind a condition or an early return. Without a record they yield empty
  // lists and an origin function that returns an empty text.
  return {
    record,
    loadFailed,
    reload,
    candidates: useMemo(() => (record ? candidatesOfOpenJobs(record, history) : []), [record, history]),
    purchases: useMemo(() => newestFirst(record?.purchases ?? [], ({ updatedAt }) => updatedAt), [record?.purchases]),
    originOf: useMemo(
      () => (record ? needOrigins(record, { measurementPreferences, language }) : () => ''),
      [record, measurementPreferences, language],
    ),
    // Works on the state that change passes in, not on the record of this render, which may be
    // older by then.
    markOrdered: (id: string) => orTell(() => change((state) => markPurchaseOrdered(state, id))),
    cancel: (id: string) =>
      alerts.show(uiText('Cancelar compra'), uiText('Las recepciones ya registradas permanecerán en inventario.'), [
        { text: uiText('Volver'), style: 'cancel' },
        {
          text: uiText('Cancelar compra'),
          style: 'destructive',
          // The order is cancelled only from this button. The alert doesn't wait for the promise,
          // so orTell has to deal with a failure here.
          onPress: () => void orTell(() => change((state) => cancelPurchaseOrder(state, id))),
        },
      ]),
    /** The two dialogs. What they save rejects with what they show. */
    ordering,
    beginOrder: () => setOrdering(true),
    endOrder: () => setOrdering(false),
    order: (supplierId: string, candidateIds: readonly string[], note: string) =>
      change((state) =>
        createPurchaseOrder(state, supplierId, candidateIds, note, isoNow(), settings.regionalConfig.currencyCode),
      ).catch((error: unknown) => {
        // Thrown again rather than swallowed: a resolved promise would look like a saved order to
        // the dialog.
        throw errorWith(error, 'No fue posible crear la compra.');
      }),
    received,
    beginReceipt: (purchase: PurchaseOrder, line: PurchaseLine) => setReceived({ purchaseId: purchase.id, line }),
    endReceipt: () => setReceived(null),
    receive: (purchaseId: string, lineId: string, quantity: number, location: string) =>
      change((state) =>
        receivePurchaseLine(state, {
          purchaseId,
          lineId,
          quantity,
          location,
          cancelledQuotations: cancelledQuotationIds(history),
        }),
      ).catch((error: unknown) => {
        // As with a new order, the rejection has to reach the sheet.
        throw errorWith(error, 'No fue posible recibir.');
      }),
  };
}

/**
 * Derived from the hook, so a member added to its result reaches the components' props without a
 * second declaration.
 */
export type Purchases = ReturnType<typeof usePurchases>;
