/*
 * Checks the ledger through its public functions: payments and expenses are registered on a small
 * inventory state, and the balances and summaries are read back from the state returned.
 * Registering gives a new state, so the shared fixtures serve each test unchanged, and a test with
 * several steps has to carry the state along. The cases centre on limits: rounding, currencies
 * without cents, orders without prices and cancelled orders.
 */
import { expect, test } from 'vitest';
import { createEmptyInventoryState } from '@/lib/inventory/empty-state';
import { at } from '@/lib/inventory/inventory-fixture';
import type { InventorySupplier, PurchaseLine, PurchaseOrder } from '@/lib/inventory/purchase-types';
import { sampleQuotation } from '@/lib/quote/quotation-fixture';
import { purchaseBalances, quotationBalances } from './balances';
import {
  quotationCurrency,
  registerManualExpense,
  registerPurchasePayment,
  registerQuotationPayment,
  summarizeFinancesByCurrency,
} from './ledger';
import { ledgerWithSuppliers } from './paid-suppliers';

/**
 * Without tax the total is 1000, not 1160. The currency is untidy on purpose: it has to come out
 * as USD.
 */
const quotation = sampleQuotation({
  id: 'q',
  ivaActivo: false,
  precioRecomendado: 1000,
  precioConIva: 1160,
  regionalConfig: { countryCode: 'MX', locale: 'es-MX', currencyCode: ' usd ' },
});
/**
 * Two units to a line, so a unit price of 50 makes an order of 100.
 */
const order = (id: string, unitPrice: number | null, status: PurchaseOrder['status'] = 'received'): PurchaseOrder => ({
  id,
  supplierId: 's',
  currency: 'MXN',
  status,
  lines: [{ quantity: 2, unitPrice } as PurchaseLine],
  note: '',
  createdAt: at(1),
  updatedAt: at(1),
});
/**
 * One order that owes 100, one whose total is unknown, and a cancelled one of which nothing came,
 * so that it owes nothing.
 */
const empty = {
  ...createEmptyInventoryState(at(0)),
  purchases: [order('priced', 50), order('open', null), order('cancelled', 50, 'cancelled')],
};
const entry = (id: string, amount: number) => ({ id, amount, paymentMethod: 'cash' as const });

// The list of balances would take the whole screen with it.
test('a quotation whose currency is damaged has that of the settings', () => {
  // Puts the number 7 where the text of the currency stood, as a damaged record might have it.
  const damaged = JSON.parse(JSON.stringify(quotation).replace('" usd "', '7'));
  expect(quotationCurrency(damaged, 'EUR')).toBe('EUR');
});

test('payments settle what is owed and leave the ledger in order', () => {
  // The entry has no date of its own, so occurredAt below takes the time of registration.
  let state = registerQuotationPayment(empty, quotation, { ...entry('1', 400), reference: ' A ' }, 'MXN', at(2));
  expect(state.financeTransactions).toEqual([
    {
      id: '1',
      type: 'quote_payment',
      amount: 400,
      currency: 'USD',
      paymentMethod: 'cash',
      reference: 'A',
      note: '',
      concept: `Abono · ${quotation.cliente.nombre}`,
      quotationId: 'q',
      occurredAt: at(2),
      createdAt: at(2),
    },
  ]);
  expect(quotationBalances([quotation], state)).toMatchObject([{ total: 1000, paid: 400, balance: 600 }]);
  state = registerPurchasePayment(state, 'priced', entry('2', 100), at(3));
  // Any amount passes here, because an order without a price has no balance to exceed.
  state = registerPurchasePayment(state, 'open', entry('3', 12_345), at(3));
  // The priced order is gone from the list: 2 × 50 less the 100 paid leaves 0.
  expect(purchaseBalances(state)).toMatchObject([{ purchase: { id: 'open' }, balance: null }]);
  state = registerManualExpense(
    state,
    { ...entry('4', 0.125), currency: 'mxn ', concept: ' Gas ', projectId: ' ' },
    at(4),
  );
  expect(state.financeTransactions.at(-1)).toMatchObject({ amount: 0.13, currency: 'MXN', concept: 'Gas' });
  // Expenses are 100 + 12,345 + 0.13. The dollars of the quotation stay in a line of their own.
  expect(summarizeFinancesByCurrency(state)).toEqual([
    { currency: 'MXN', income: 0, expenses: 12_445.13, balance: -12_445.13 },
    { currency: 'USD', income: 400, expenses: 0, balance: 400 },
  ]);
  // Just within the tolerance of 0.001 over the balance of 600. It settles the quotation, which
  // therefore is missing from the balances below.
  state = registerQuotationPayment(state, quotation, entry('5', 600.001), 'MXN', at(5));
  const other = { ...quotation, id: 'other' };
  state = registerQuotationPayment(state, other, entry('6', 900), 'MXN', at(5));
  expect(quotationBalances([quotation, other], state)).toMatchObject([{ quotation: { id: 'other' }, balance: 100 }]);
});

const expense = { ...entry('x', 1), currency: 'MXN', concept: 'Gas' };

test('of a cancelled order the workshop owes what had come, whatever the rest would have cost', () => {
  const line = (quantity: number, receivedQuantity: number, unitPrice: number | null) =>
    ({ description: 'Riel', quantity, receivedQuantity, unitPrice }) as PurchaseLine;
  // Only the 11 pieces received count, 11 × 50 = 550. The line without a price doesn't make the
  // debt unknown, since nothing of it came.
  const cancelled = { ...order('c', null, 'cancelled'), lines: [line(12, 11, 50), line(2, 0, 90), line(1, 0, null)] };
  const state = { ...empty, purchases: [order('open', null), cancelled] };
  // The cancelled order is second in the state but first here, because unknown balances go last.
  expect(purchaseBalances(state)).toMatchObject([
    { purchase: { id: 'c' }, balance: 550 },
    { purchase: { id: 'open' }, balance: null },
  ]);
  expect(() => registerPurchasePayment(state, 'c', entry('x', 551))).toThrow('supera el saldo');
  expect(purchaseBalances(registerPurchasePayment(state, 'c', entry('x', 550)))).toHaveLength(1);
});

// The screen shows whole pesos of Chile: that is what people pay. (Whether Colombia has cents depends on the Node.js.)
test.each([
  ['CLP', 2899335.5, 2899336, 2899337],
  ['CLP', 100.1, 100, 101],
  ['MXN', 100.1, 100.1, 100.11],
])('in %s a balance of %s is paid with %s', (currency, total, paid, tooMuch) => {
  // The quotation must have no currency of its own, or the one passed in would be ignored.
  const sold = { ...quotation, precioRecomendado: total, regionalConfig: undefined };
  const pay = (amount: number) => registerQuotationPayment(empty, sold, entry('x', amount), currency);
  // In CLP the limit is half a peso over: 2,899,335.5 allows 2,899,336 but not 2,899,337. In MXN
  // it is a thousandth, so one cent more is refused.
  expect(() => pay(tooMuch)).toThrow('supera el saldo');
  // Paying 100 of 100.1 leaves 0.1 pesos, which counts as settled in CLP.
  expect(quotationBalances([sold], pay(paid), currency)).toEqual([]);

  // Two units at half the total bring the order to the same amount as the quotation.
  const purchases = [{ ...order('p', total / 2), currency }];
  const payOrder = (amount: number) => registerPurchasePayment({ ...empty, purchases }, 'p', entry('x', amount));
  expect(() => payOrder(tooMuch)).toThrow('supera el saldo');
  expect(purchaseBalances(payOrder(paid))).toEqual([]);
});

test('who has accepted a quotation stands before who has not', () => {
  const statuses = [undefined, 'aprobado', 'cancelado', 'pendiente', 'entregado', 'en_proceso'] as const;
  const quotations = statuses.map((status) => ({ ...quotation, status }));
  // Within both groups the order given is kept. A quotation without a status counts as not
  // accepted.
  expect(quotationBalances(quotations, empty).map(({ quotation: { status } }) => status)).toEqual([
    'aprobado',
    'entregado',
    'en_proceso',
    undefined,
    'cancelado',
    'pendiente',
  ]);
});

test('a payment to a supplier is read under the name, and stored under the order', () => {
  const paid = registerPurchasePayment(empty, 'priced', entry('1', 100));
  const concepts = (suppliers: object[]) =>
    ledgerWithSuppliers({ ...paid, suppliers: suppliers as InventorySupplier[] }).map(({ concept }) => concept);
  // "$&" has a meaning of its own in the replacement text of String.replace; the name has to come
  // through letter by letter.
  expect(concepts([{ id: 's', name: 'Vidrios $& Hnos.' }])).toEqual(['Pago de compra · Vidrios $& Hnos.']);
  // Without a matching supplier the stored text stays, with the id of the order.
  expect(concepts([])).toEqual(['Pago de compra · priced']);
});

// Two cases break two rules at once and so fix the order of the checks: the amount is refused
// before the currency, and the currency before the concept.
test.each([
  [
    'El abono supera el saldo pendiente de la cotización.',
    () => registerQuotationPayment(empty, quotation, entry('x', 1000.002)),
  ],
  [
    'El importe debe ser mayor que cero.',
    () => registerManualExpense(empty, { ...expense, amount: NaN, currency: '' }),
  ],
  ['El pago supera el saldo pendiente de la compra.', () => registerPurchasePayment(empty, 'priced', entry('x', 101))],
  ['No se puede pagar una compra cancelada.', () => registerPurchasePayment(empty, 'cancelled', entry('x', 1))],
  ['La compra no existe.', () => registerPurchasePayment(empty, 'none', entry('x', 1))],
  ['La moneda es obligatoria.', () => registerManualExpense(empty, { ...expense, currency: ' ', concept: '' })],
  ['El concepto es obligatorio.', () => registerManualExpense(empty, { ...expense, concept: ' ' })],
  ['El movimiento financiero ya existe.', () => registerManualExpense(registerManualExpense(empty, expense), expense)],
])('%s', (message, register) => {
  expect(register).toThrow(message);
});
