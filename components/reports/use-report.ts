import { useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useOperations } from '@/components/providers/use-operations';
import { buildOperationalReport, type ReportPeriod } from '@/lib/finance/operational-report';

/** The figures of a period, worked out anew when a record or the period changes. */
export function useReport() {
  const { history } = useApp();
  const { record, loadFailed, reload } = useOperations();
  const [period, setPeriod] = useState<ReportPeriod>('30d');
  return {
    record,
    loadFailed,
    reload,
    history,
    period,
    setPeriod,
    report: useMemo(() => record && buildOperationalReport(record, history, period), [record, history, period]),
  };
}

export type ShownReport = ReturnType<typeof useReport>;
