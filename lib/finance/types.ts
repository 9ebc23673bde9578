export type PaymentMethod = 'cash' | 'transfer' | 'card' | 'other';

interface MoneyMovement {
  id: string;
  /** Above 0, with two decimals. */
  amount: number;
  currency: string;
  paymentMethod: PaymentMethod;
  reference: string;
  note: string;
  concept: string;
  /** When the money moved. */
  occurredAt: string;
  /** When it was written down. */
  createdAt: string;
}

/** Money that a client paid towards a quotation: the only income. */
export interface QuotePayment extends MoneyMovement {
  type: 'quote_payment';
  quotationId: string;
  projectId?: string;
}

export interface PurchasePayment extends MoneyMovement {
  type: 'purchase_payment';
  purchaseId: string;
}

export interface ManualExpense extends MoneyMovement {
  type: 'manual_expense';
  projectId?: string;
}

/** One entry of the ledger. It stays when its quotation is deleted or its purchase cancelled. */
export type FinanceTransaction = QuotePayment | PurchasePayment | ManualExpense;

export type FinanceTransactionType = FinanceTransaction['type'];

/** What the user enters about a payment. */
export interface FinanceEntryInput {
  id: string;
  amount: number;
  paymentMethod: PaymentMethod;
  reference?: string;
  note?: string;
  /** Missing or empty means now. */
  occurredAt?: string;
}

export interface ManualExpenseInput extends FinanceEntryInput {
  currency: string;
  concept: string;
  projectId?: string;
}

export interface FinanceCurrencySummary {
  currency: string;
  income: number;
  expenses: number;
  balance: number;
}
