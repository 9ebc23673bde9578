import { useIsFocused } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useMemo, useReducer, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { useReplaceQuotation } from '@/components/quote/use-replace-quotation';
import { filterHistory, type HistoryFilter } from '@/lib/history/filter';
import { background } from '@/lib/platform/background';
import { clock } from '@/lib/platform/clock';

const EVERYTHING: HistoryFilter = { searchText: '', status: 'all', period: 'all' };

/** Which quotations the screen lists, and the one of them that is open. */
export function useQuotationList() {
  const { history, refreshHistory } = useApp();
  const { state, reset } = useQuote();
  const replaceQuotation = useReplaceQuotation();
  const [filter, setFilter] = useState(EVERYTHING);
  const [expandedQuotationId, setExpandedQuotationId] = useState<string | null>(null);
  /** Whose card shows all its pieces while it is open. */
  const [wholeQuotationId, setWholeQuotationId] = useState<string | null>(null);
  const [refreshing, setRefreshing] = useState(false);

  const enter = useEffectEvent(() => {
    // A reopened quotation that stayed open would be saved over later. The browser's own back button leads here too, past
    // the question of the wizard.
    if (state.quoteEditing) void replaceQuotation(reset);
    void refreshHistory();
  });
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) enter();
  }, [isFocused]);

  // The list may stay open overnight: "Hoy" then means the new day, at the latest when the app is in front again.
  const today = clock.now().setHours(0, 0, 0, 0);
  const [, drawAgain] = useReducer((times: number) => times + 1, 0);
  useEffect(() => background.listenToReturn(drawAgain), []);

  const refresh = async () => {
    setRefreshing(true);
    try {
      await refreshHistory();
    } finally {
      setRefreshing(false);
    }
  };

  return {
    history,
    quotations: useMemo(() => filterHistory(history, filter, new Date(today)), [history, filter, today]),
    filter,
    changeFilter: useCallback(
      (change: Partial<HistoryFilter>) => setFilter((current) => ({ ...current, ...change })),
      [],
    ),
    expandedQuotationId,
    expand: setExpandedQuotationId,
    toggle: useCallback((id: string) => setExpandedQuotationId((open) => (open === id ? null : id)), []),
    showsAllPieces: wholeQuotationId === expandedQuotationId,
    showAllPieces: () => setWholeQuotationId(expandedQuotationId),
    refreshing,
    refresh,
  };
}

export type QuotationList = ReturnType<typeof useQuotationList>;
