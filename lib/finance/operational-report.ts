/*
 * Reduces the inventory state and the quotation history to the figures of one report. A single
 * date test, made from the period and now, picks the records; countBy then turns their statuses
 * into named figures through the tables further down, and wasteOf adds up the waste. Finances are
 * left to the ledger's summary, which gets only the transactions of the period. Nothing is written
 * back: the state and the history are only read.
 */
import { getQuoteStatus } from '@/lib/history/quote-figures';
import type { PurchaseOrderStatus } from '@/lib/inventory/purchase-types';
import type { InstallationStatus, InventoryMovement, InventoryState, WorkOrderStatus } from '@/lib/inventory/types';
import { parseQuoteDate } from '@/lib/localization/dates';
import { clock } from '@/lib/platform/clock';
import { jobsThatAreOver } from '@/lib/quote/finished-quotations';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuotationStatus } from '@/lib/quote/types';
import { roundTo } from '@/lib/records/rounding';
import { summarizeFinancesByCurrency } from './ledger';
import type { FinanceCurrencySummary } from './types';

/**
 * periodTest takes whatever is neither 'all' nor '30d' as 90 days, so a new period needs its own
 * case there.
 */
export type ReportPeriod = '30d' | '90d' | 'all';

export interface OperationalReport {
  /**
   * Each status has its key even when nothing has it: countBy fills in 0.
   */
  quotations: Record<QuotationStatus, number>;
  totalQuotations: number;
  workOrders: Record<'ready' | 'inProduction' | 'completed' | 'cancelled', number>;
  installations: Record<'pending' | 'scheduled' | 'inProgress' | 'installed' | 'cancelled', number>;
  purchases: Record<'requested' | 'ordered' | 'partial' | 'received' | 'cancelled', number>;
  /** The stock of today, whatever the period; but for the shortages. */
  inventory: { activeItems: number; lots: number; reservations: number; shortageRequirements: number };
  /**
   * Metres and square metres, rounded to two decimals. The count of movements covers both kinds.
   */
  waste: { linearMeters: number; glassSquareMeters: number; movements: number };
  /** Of jobs that go on, the largest first. */
  shortages: { label: string; quantity: number; quotationId: string }[];
  /**
   * Empty when there are no transactions to sum up.
   */
  finances: FinanceCurrencySummary[];
}

/** What the workshop quoted, made, fitted, bought, wasted and earned in a period. */
export function buildOperationalReport(
  state: InventoryState,
  quotations: readonly Quotation[],
  period: ReportPeriod,
  now: Date = clock.now(),
): OperationalReport {
  // One test for all records, so they share the same start even if the clock moves on during the
  // call.
  const isInPeriod = periodTest(period, now);
  const isRecent = ({ createdAt }: { createdAt: string }) => isInPeriod(parseQuoteDate(createdAt));
  // The date is text in the manner of the quotation's own region, so its locale goes along. Only
  // the quotation figures use this narrowed list: the set of finished jobs below comes from the
  // whole history, so a job quoted long ago can still rule out a recent shortage.
  const quoted = quotations.filter(({ fecha, regionalConfig }) =>
    isInPeriod(parseQuoteDate(fecha, regionalConfig?.locale)),
  );
  // Also lists what quotations lack that the history doesn't have.
  const over = new Set(quotations.map(({ id }) => id).filter(jobsThatAreOver(quotations)));
  // A shortage of quantity 0 has nothing left to buy and is dropped. Sorting in place is harmless
  // here because filter and map have already made a new array; the state keeps its order.
  const shortages = state.reservations
    .filter((each) => each.status === 'shortage' && each.shortageQuantity > 0 && isRecent(each))
    .filter(({ quotationId }) => !over.has(quotationId))
    .map(({ requirement, shortageQuantity, quotationId }) => ({
      label: requirement.label,
      quantity: shortageQuantity,
      quotationId,
    }))
    .sort((one, other) => other.quantity - one.quantity);
  // Quotations go through getQuoteStatus, as one may come without a status, while the other
  // records are read as stored. Transactions go by occurredAt, not createdAt: a payment made 60
  // days ago and written down today is outside '30d'.
  return {
    quotations: countBy(quoted.map(getQuoteStatus), QUOTATION_STATUSES),
    totalQuotations: quoted.length,
    workOrders: countBy(statusesOf(state.workOrders.filter(isRecent)), WORK_ORDER_STATUSES),
    installations: countBy(statusesOf(state.installations.filter(isRecent)), INSTALLATION_STATUSES),
    purchases: countBy(statusesOf(state.purchases.filter(isRecent)), PURCHASE_STATUSES),
    inventory: {
      activeItems: state.items.filter(({ active }) => active).length,
      lots: state.lots.length,
      reservations: state.reservations.filter(({ status }) => status === 'active').length,
      shortageRequirements: shortages.length,
    },
    waste: wasteOf(
      state,
      state.movements.filter((movement) => movement.type === 'waste' && isRecent(movement)),
    ),
    shortages,
    finances: summarizeFinancesByCurrency({
      financeTransactions: state.financeTransactions.filter(({ occurredAt }) => isInPeriod(parseQuoteDate(occurredAt))),
    }),
  };
}

/**
 * Initialised when the module loads, like the status tables below. The functions may name them
 * from above because they run later; a call at the top of the module would throw.
 */
const DAY_MS = 86_400_000;

/** A record that says no date counts only when there is no limit. */
function periodTest(period: ReportPeriod, now: Date): (date: Date | null) => boolean {
  if (period === 'all') return () => true;
  // Goes back by the hour, not to midnight: from 12:00 UTC on 4 January, '30d' starts at 12:00 UTC
  // on 5 December.
  const start = now.getTime() - (period === '30d' ? 30 : 90) * DAY_MS;
  // The start itself counts and there is no upper limit, so future dates pass. An invalid Date
  // gives NaN, which fails the comparison.
  return (date) => date !== null && date.getTime() >= start;
}

/** Which figure counts a status. */
type Figures<Status extends string, Figure extends string> = Record<Figure, Status>;

/**
 * Figure on the left, stored status on the right. Here both are the same type, so a new quotation
 * status won't compile until it has a line.
 */
const QUOTATION_STATUSES: Figures<QuotationStatus, QuotationStatus> = {
  pendiente: 'pendiente',
  aprobado: 'aprobado',
  en_proceso: 'en_proceso',
  entregado: 'entregado',
  cancelado: 'cancelado',
};

/**
 * Figure and status differ in spelling here, so a new status compiles without a line and would be
 * counted nowhere; give it a figure in OperationalReport too.
 */
const WORK_ORDER_STATUSES: Figures<WorkOrderStatus, keyof OperationalReport['workOrders']> = {
  ready: 'ready',
  inProduction: 'in_production',
  completed: 'completed',
  cancelled: 'cancelled',
};

const INSTALLATION_STATUSES: Figures<InstallationStatus, keyof OperationalReport['installations']> = {
  pending: 'pending',
  scheduled: 'scheduled',
  inProgress: 'in_progress',
  installed: 'installed',
  cancelled: 'cancelled',
};

/**
 * The figure 'partial' counts orders stored as 'partially_received'.
 */
const PURCHASE_STATUSES: Figures<PurchaseOrderStatus, keyof OperationalReport['purchases']> = {
  requested: 'requested',
  ordered: 'ordered',
  partial: 'partially_received',
  received: 'received',
  cancelled: 'cancelled',
};

const statusesOf = <Status>(records: readonly { status: Status }[]): Status[] => records.map(({ status }) => status);

/**
 * Walks the table rather than the statuses, which is what gives zeros for absent ones: two
 * 'completed' and one 'in_production' become ready 0, inProduction 1, completed 2, cancelled 0.
 * The cast restores the keys that Object.fromEntries widens to string.
 */
const countBy = <Status extends string, Figure extends string>(
  statuses: readonly Status[],
  figures: Figures<Status, Figure>,
) =>
  Object.fromEntries(
    Object.entries<Status>(figures).map(([figure, status]) => [
      figure,
      statuses.filter((each) => each === status).length,
    ]),
  ) as Record<Figure, number>;

/** Production books the waste of a sheet as its area in `quantity`. */
function wasteOf({ items }: Pick<InventoryState, 'items'>, movements: readonly InventoryMovement[]) {
  // Decided by how the item is tracked now, not by the sizes on the movement. Material without an
  // item counts as length.
  const glass = new Set(items.filter((item) => item.trackingMode === 'rectangular_lots').map(({ id }) => id));
  // Both sums stay in centimetres until the end: ten scraps of 0.4 cm make 0.04 m, but rounded one
  // by one they would make 0.
  let lengthCm = 0;
  let areaCm2 = 0;
  // Sizes are optional; without the defaults one missing size would turn a whole sum into NaN.
  for (const { materialId, lengthCm: length = 0, widthCm = 0, heightCm = 0, quantity } of movements) {
    // The product comes before ||, so 60 × 40 adds 2400 and ignores the quantity, while a missing
    // side gives 0 and falls back to it.
    if (glass.has(materialId)) areaCm2 += widthCm * heightCm || quantity;
    else lengthCm += length;
  }
  return {
    linearMeters: roundTo(lengthCm / 100, 2),
    glassSquareMeters: roundTo(areaCm2 / 10_000, 2),
    movements: movements.length,
  };
}
