import { fillShortages } from '@/lib/inventory/reservations/reservations';
import type { InventoryState } from '@/lib/inventory/types';
import { startQuotationProduction } from '@/lib/inventory/work-orders/start-production';
import { cancelReadyQuotationWorkOrder, createQuotationWorkOrder } from '@/lib/inventory/work-orders/work-orders';
import { takeWaitingPanes } from '@/lib/purchases/take-waiting-panes';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuotationStatus } from '@/lib/quote/types';

type StatusEffect = (operations: InventoryState, quotation: Quotation) => InventoryState;

/** One that comes back has its order already: while it was delivered or called off it was given nothing of what came. */
const approve: StatusEffect = (operations, quotation) => {
  const ordered = createQuotationWorkOrder(operations, quotation);
  const hadOrder = ordered === operations;
  if (!hadOrder) return ordered;
  const filled = fillShortages(operations, ({ quotationId }) => quotationId === quotation.id);
  return takeWaitingPanes(filled, quotation.id);
};

const cancelReadyOrder: StatusEffect = (operations, { id }) => cancelReadyQuotationWorkOrder(operations, id);

const produce: StatusEffect = (operations, quotation) =>
  takeWaitingPanes(startQuotationProduction(operations, quotation), quotation.id);

/** What a quotation's new status does to material and work orders. A delivered one changes nothing there. */
export const STATUS_EFFECTS: Partial<Record<QuotationStatus, StatusEffect>> = {
  aprobado: approve,
  en_proceso: produce,
  pendiente: cancelReadyOrder,
  cancelado: cancelReadyOrder,
};
