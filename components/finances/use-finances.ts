import { useFocusEffect } from 'expo-router';
import { useCallback, useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useOperations } from '@/components/providers/use-operations';
import { purchaseBalances, quotationBalances } from '@/lib/finance/balances';
import {
  registerManualExpense,
  registerPurchasePayment,
  registerQuotationPayment,
  summarizeFinancesByCurrency,
} from '@/lib/finance/ledger';
import { ledgerWithSuppliers } from '@/lib/finance/paid-suppliers';
import type { PaymentMethod } from '@/lib/finance/types';
import { materialNames } from '@/lib/inventory/material-name';
import { clock } from '@/lib/platform/clock';
import { loadProjects } from '@/lib/projects/store';
import type { Project } from '@/lib/projects/types';
import { newestFirst } from '@/lib/records/newest-first';

export type EntryMode = 'quote' | 'purchase' | 'expense';

/** One entry as it is typed. */
export interface FinanceDraft {
  targetId: string | null;
  amount: string;
  paymentMethod: PaymentMethod;
  reference: string;
  note: string;
  concept: string;
  currency: string;
  projectId: string | null;
}

/** The ledger, what is owed and owing, and the entry that is being made. */
export function useFinances() {
  const { settings, history } = useApp();
  const { record, loadFailed, reload, change } = useOperations();
  const [mode, setMode] = useState<EntryMode | null>(null);
  const projects = useProjects();
  const currencyCode = settings.regionalConfig.currencyCode;

  const save = (draft: FinanceDraft) => {
    const now = clock.now();
    const entry = {
      id: `finance:${mode}:${now.getTime()}`,
      amount: Number(draft.amount),
      paymentMethod: draft.paymentMethod,
      reference: draft.reference,
      note: draft.note,
      occurredAt: now.toISOString(),
    };
    if (mode === 'expense') {
      const { currency, concept, projectId } = draft;
      return change((state) =>
        registerManualExpense(state, { ...entry, currency, concept, ...(projectId !== null && { projectId }) }),
      );
    }
    if (mode === 'quote') {
      const quotation = history.find(({ id }) => id === draft.targetId);
      if (!quotation) throw new Error('Selecciona la cotización.');
      return change((state) => registerQuotationPayment(state, quotation, entry, currencyCode));
    }
    const { targetId } = draft;
    if (targetId === null) throw new Error('Selecciona la compra.');
    return change((state) => registerPurchasePayment(state, targetId, entry));
  };

  return {
    record,
    loadFailed,
    reload,
    currencyCode,
    projects,
    summary: useMemo(() => (record ? summarizeFinancesByCurrency(record) : []), [record]),
    quotations: useMemo(
      () => (record ? quotationBalances(history, record, currencyCode) : []),
      [history, record, currencyCode],
    ),
    purchases: useMemo(() => (record ? purchaseBalances(record) : []), [record]),
    movements: useMemo(
      () => newestFirst(record ? ledgerWithSuppliers(record) : [], ({ occurredAt }) => occurredAt),
      [record],
    ),
    materialNameOf: useMemo(() => materialNames(record?.items ?? []), [record?.items]),
    supplierOf: (supplierId: string) => record?.suppliers.find(({ id }) => id === supplierId)?.name,
    mode,
    begin: setMode,
    end: () => setMode(null),
    save,
  };
}

export type Finances = ReturnType<typeof useFinances>;

/** An expense can name its project. A list that can't be read costs only that choice. */
function useProjects(): readonly Project[] {
  const [projects, setProjects] = useState<readonly Project[]>([]);
  useFocusEffect(
    useCallback(() => {
      let left = false;
      loadProjects()
        .then((loaded) => (left ? undefined : setProjects(loaded)))
        .catch((error: unknown) => console.error('Error loading projects:', error));
      return () => {
        left = true;
      };
    }, []),
  );
  return projects;
}
