/*
 * Builds the finance backup from one list of transactions: balances per currency first, then the
 * single movements ordered by when they occurred. The balances are summed from the full list while
 * the movements table is bounded, so with a long ledger the rows shown need not add up to the
 * balances above them. balancesSection is exported so that another document can show the same
 * table.
 */
import { summarizeFinancesByCurrency } from '@/lib/finance/ledger';
import { paymentMethodLabel } from '@/lib/finance/payment-methods';
import type { FinanceTransaction } from '@/lib/finance/types';
import { formatAmount } from '@/lib/localization/format-amount';
import { newestFirst } from '@/lib/records/newest-first';
import type { BackupDocument, BackupSection } from '../types';
import { formatDate, NO_VALUE, statusLabel } from './backup-cells';
import { backupSection } from './backup-section';

/**
 * Bounds the movements table alone; changing it leaves the balances as they are.
 */
const MOST_TRANSACTIONS = 300;
const EMPTY_MESSAGE = 'Aún no hay movimientos financieros registrados.';

export const buildFinancesBackupDocument = (transactions: FinanceTransaction[]): BackupDocument => ({
  title: 'Respaldo de finanzas operativas',
  subtitle: 'Abonos, pagos y gastos registrados; no sustituye contabilidad fiscal',
  sections: [
    balancesSection(transactions),
    backupSection({
      title: 'Movimientos recientes',
      entries: newestFirst(transactions, ({ occurredAt }) => occurredAt, MOST_TRANSACTIONS),
      columns: {
        Fecha: ({ occurredAt }) => formatDate(occurredAt),
        Tipo: ({ type }) => statusLabel(type),
        Concepto: ({ concept }) => concept,
        // Formatted in the transaction's own currency, since one list may mix several.
        Importe: ({ amount, currency }) => formatAmount(amount, currency),
        // A method without a label is printed as its stored code.
        Método: ({ paymentMethod }) => paymentMethodLabel(paymentMethod) ?? paymentMethod,
        Referencia: ({ reference }) => reference || NO_VALUE,
      },
      emptyMessage: EMPTY_MESSAGE,
    }),
  ],
});

/** Of all transactions, a row for each currency. */
export const balancesSection = (financeTransactions: FinanceTransaction[]): BackupSection =>
  backupSection({
    title: 'Saldos por moneda',
    entries: summarizeFinancesByCurrency({ financeTransactions }),
    columns: {
      Moneda: ({ currency }) => currency,
      Ingresos: ({ income, currency }) => formatAmount(income, currency),
      Egresos: ({ expenses, currency }) => formatAmount(expenses, currency),
      'Saldo operativo': ({ balance, currency }) => formatAmount(balance, currency),
    },
    emptyMessage: EMPTY_MESSAGE,
  });
