/*
 * Works out what quotations and purchase orders cost and what has been paid, and adds payments and
 * expenses to the ledger. Each register function checks the entry, compares a payment with the
 * open balance, and returns a new state with the movement appended; a refused entry throws and
 * leaves the state as it was. Balances aren't stored but derived from the transactions each time,
 * so the ledger is the one source of what has been paid.
 */
import { getQuoteTotal } from '@/lib/history/quote-figures';
import type { PurchaseOrder } from '@/lib/inventory/purchase-types';
import type { InventoryState } from '@/lib/inventory/types';
import { showsCents } from '@/lib/localization/format-amount';
import { chargedLines, purchaseById } from '@/lib/purchases/orders';
import type { Quotation } from '@/lib/quote/quotation';
import { isoNow } from '@/lib/records/iso-now';
import { roundTo } from '@/lib/records/rounding';
import { readText } from '@/lib/records/stored-values';
import type {
  FinanceCurrencySummary,
  FinanceEntryInput,
  FinanceTransaction,
  ManualExpense,
  ManualExpenseInput,
  PurchasePayment,
  QuotePayment,
} from './types';

type Ledger = Pick<InventoryState, 'financeTransactions'>;

/**
 * An amount shown in whole units lies at most this far from the exact one, so 2,899,336 can settle
 * 2,899,335.5.
 */
const HALF_A_PESO = 0.5;

/** What a payment may exceed its balance by, or leave of it: less than any coin. Nobody pays cents that aren't shown. */
const toleranceIn = (currency: string): number => (showsCents(currency) ? 0.001 : HALF_A_PESO);

/** Whether something is left to pay. Most balances need no look at their currency, which takes its time in long lists. */
export const isOwed = (balance: number, currency: string): boolean =>
  balance > HALF_A_PESO || balance > toleranceIn(currency);

/** What the client pays for a quotation in all. */
export const quotationGrandTotal = (quotation: Quotation): number => roundTo(Math.max(0, getQuoteTotal(quotation)), 2);

/**
 * The quotation's own currency goes first; the default steps in where that is empty, and is tidied
 * in the same way.
 */
export const quotationCurrency = ({ regionalConfig }: Quotation, defaultCurrency = 'MXN'): string =>
  currencyCode(readText(regionalConfig?.currencyCode) || defaultCurrency);

export const purchaseCurrency = ({ currency }: Pick<PurchaseOrder, 'currency'>): string =>
  currencyCode(currency || 'MXN');

/** Null while a line has no price: nobody knows yet what the order costs. */
export function purchaseGrandTotal({ lines }: Pick<PurchaseOrder, 'lines'>): number | null {
  // An order without lines costs 0, which is not the same as null. A price of 0 is a known price
  // too.
  let total = 0;
  for (const { quantity, unitPrice } of lines) {
    if (typeof unitPrice !== 'number') return null;
    total += quantity * unitPrice;
  }
  return roundTo(total, 2);
}

/** What the workshop owes for an order in all. */
export const purchaseDebt = (purchase: Pick<PurchaseOrder, 'status' | 'lines'>): number | null =>
  purchaseGrandTotal({ lines: chargedLines(purchase) });

/**
 * The type is checked before the id, as only payments of quotations carry a quotationId.
 */
export const paidForQuotation = ({ financeTransactions }: Ledger, quotationId: string): number =>
  sumOf(financeTransactions.filter((each) => each.type === 'quote_payment' && each.quotationId === quotationId));

export const paidForPurchase = ({ financeTransactions }: Ledger, purchaseId: string): number =>
  sumOf(financeTransactions.filter((each) => each.type === 'purchase_payment' && each.purchaseId === purchaseId));

export function registerQuotationPayment(
  state: InventoryState,
  quotation: Quotation,
  entry: FinanceEntryInput,
  defaultCurrency = 'MXN',
  createdAt: string = isoNow(),
): InventoryState {
  checkEntry(state, entry);
  const balance = roundTo(quotationGrandTotal(quotation) - paidForQuotation(state, quotation.id), 2);
  const currency = quotationCurrency(quotation, defaultCurrency);
  // Compares the amount as typed, whereas the ledger stores it rounded: with 600 open, 600.001
  // passes and is stored as 600.
  if (entry.amount > balance + toleranceIn(currency)) {
    throw new Error('El abono supera el saldo pendiente de la cotización.');
  }
  const payment: QuotePayment = {
    ...movementOf(entry, createdAt),
    type: 'quote_payment',
    currency,
    quotationId: quotation.id,
    ...(quotation.projectId !== undefined && { projectId: quotation.projectId }),
    concept: `Abono · ${quotation.cliente.nombre || 'Cliente'}`,
  };
  return withTransaction(state, payment);
}

export function registerPurchasePayment(
  state: InventoryState,
  purchaseId: string,
  entry: FinanceEntryInput,
  createdAt: string = isoNow(),
): InventoryState {
  checkEntry(state, entry);
  const purchase = purchaseById(state, purchaseId);
  // Being cancelled isn't enough to refuse: an order of which goods had come still has charged
  // lines and can be paid up to their value.
  if (purchase.status === 'cancelled' && chargedLines(purchase).length === 0) {
    throw new Error('No se puede pagar una compra cancelada.');
  }
  const total = purchaseDebt(purchase);
  // Infinity lifts the limit while the total is unknown, so an advance of any size can be
  // registered.
  const balance = total === null ? Infinity : roundTo(total - paidForPurchase(state, purchaseId), 2);
  const currency = purchaseCurrency(purchase);
  if (entry.amount > balance + toleranceIn(currency)) {
    throw new Error('El pago supera el saldo pendiente de la compra.');
  }
  // The concept holds the order's id; ledgerWithSuppliers puts the supplier's name in its place
  // when the ledger is read.
  const payment: PurchasePayment = {
    ...movementOf(entry, createdAt),
    type: 'purchase_payment',
    currency,
    purchaseId,
    concept: `Pago de compra · ${purchaseId}`,
  };
  return withTransaction(state, payment);
}

export function registerManualExpense(
  state: InventoryState,
  entry: ManualExpenseInput,
  createdAt: string = isoNow(),
): InventoryState {
  checkEntry(state, entry);
  // No default here, unlike with payments: an expense has no quotation or order to take its
  // currency from.
  const currency = currencyCode(entry.currency);
  if (!currency) throw new Error('La moneda es obligatoria.');
  const concept = entry.concept.trim();
  if (!concept) throw new Error('El concepto es obligatorio.');
  const projectId = entry.projectId?.trim();
  // A blank project id is left out altogether, so the record has no empty projectId.
  const expense: ManualExpense = {
    ...movementOf(entry, createdAt),
    type: 'manual_expense',
    currency,
    ...(projectId && { projectId }),
    concept,
  };
  return withTransaction(state, expense);
}

/** Amounts of different currencies are never added up. */
export function summarizeFinancesByCurrency({ financeTransactions }: Ledger): FinanceCurrencySummary[] {
  const sums = new Map<string, { income: number; expenses: number }>();
  for (const { type, currency, amount } of financeTransactions) {
    const sum = sums.get(currency) ?? { income: 0, expenses: 0 };
    // Payments of quotations are the only income; purchases and manual expenses both count as
    // spending.
    sum[type === 'quote_payment' ? 'income' : 'expenses'] += amount;
    sums.set(currency, sum);
  }
  // Rounding waits until the sums are complete, and the balance comes from the unrounded ones, so
  // that errors of single steps don't add up.
  return [...sums]
    .map(([currency, { income, expenses }]) => ({
      currency,
      income: roundTo(income, 2),
      expenses: roundTo(expenses, 2),
      balance: roundTo(income - expenses, 2),
    }))
    .sort((one, other) => one.currency.localeCompare(other.currency));
}

function checkEntry({ financeTransactions }: Ledger, { id, amount }: FinanceEntryInput): void {
  // Ids are unique over the whole ledger, whatever the type, so registering the same entry twice
  // fails instead of counting it twice.
  if (financeTransactions.some((each) => each.id === id)) throw new Error('El movimiento financiero ya existe.');
  // NaN would slip through a plain test for amount <= 0, since comparisons with it are false.
  if (!(Number.isFinite(amount) && amount > 0)) throw new Error('El importe debe ser mayor que cero.');
}

/**
 * The fields that all movements share. An empty occurredAt counts as absent and takes the time of
 * registration.
 */
const movementOf = (entry: FinanceEntryInput, createdAt: string) => ({
  id: entry.id,
  amount: roundTo(entry.amount, 2),
  paymentMethod: entry.paymentMethod,
  reference: entry.reference?.trim() ?? '',
  note: entry.note?.trim() ?? '',
  occurredAt: entry.occurredAt || createdAt,
  createdAt,
});

/**
 * Copies instead of pushing, so states held elsewhere don't change. The ledger follows the order
 * of registration, not that of occurredAt.
 */
const withTransaction = (state: InventoryState, transaction: FinanceTransaction): InventoryState => ({
  ...state,
  updatedAt: transaction.createdAt,
  financeTransactions: [...state.financeTransactions, transaction],
});

/**
 * Summaries group by the exact text, so " usd " and "USD" would otherwise become two currencies.
 */
const currencyCode = (typed: string): string => typed.trim().toUpperCase();

/**
 * Rounding clears what binary fractions leave behind: 0.1 + 0.2 gives 0.3.
 */
const sumOf = (transactions: readonly FinanceTransaction[]): number =>
  roundTo(
    transactions.reduce((sum, { amount }) => sum + amount, 0),
    2,
  );
