import { readHistory } from '@/lib/history/history-store';
import { readableQuotation } from '@/lib/history/import-quotation';
import {
  cancelOrdersOfDeletedQuotations,
  createMissingWorkOrders,
  waitAgainAfterDeletion,
} from '@/lib/inventory/work-orders/missing-orders';
import { consumeHeldPanes, takeWaitingPanes } from '@/lib/purchases/take-waiting-panes';
import type { Quotation } from '@/lib/quote/quotation';
import type { AppSettings } from '@/lib/settings/types';
import { changeOperations } from './change-operations';

/**
 * Has the work orders follow the history where it changed without them: by an import, by another device, or by a change
 * that was cut short. Never rejects: the next time tries again.
 */
export async function followHistory(settings: AppSettings): Promise<void> {
  try {
    // As stored at this moment: the list of the app can be older.
    const history = await readHistory();
    const quotations = history.flatMap(readableQuotation);
    // A damaged quotation can't be read, but it still exists.
    const stored = new Set(history.map((entry: Quotation | null) => String(entry?.id)));
    const isStored = (id: string) => stored.has(id);
    await changeOperations(settings, (state) => {
      const followed = waitAgainAfterDeletion(cancelOrdersOfDeletedQuotations(state, isStored), isStored);
      const made = quotations.filter(({ status }) => status === 'en_proceso');
      const served = made.reduce((left, { id }) => takeWaitingPanes(left, id), followed);
      return createMissingWorkOrders(consumeHeldPanes(served), quotations);
    });
  } catch (error) {
    console.error('Error adding work orders:', error);
  }
}
