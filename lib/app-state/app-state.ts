import type { QuotationStatus } from '@/lib/quote/types';
import type { Quotation } from '@/lib/quote/quotation';
import { takeHeldMaterial } from '@/lib/inventory/work-orders/start-production';
import { cancelDeletedQuotation } from '@/lib/inventory/work-orders/work-orders';
import { createSignal } from '@/lib/records/signal';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import * as store from '@/lib/history/history-store';
import { changeOperations } from './change-operations';
import { createSettingsState, type SettingsState } from './settings-state';
import { STATUS_EFFECTS } from './status-effects';

export interface AppState extends SettingsState {
  /** Newest first. Nobody changes it in place: the store keeps the same list. */
  history: store.History;
  /** Whether settings or history are still being read. */
  isLoading: boolean;
}

/** What the whole app shares: the settings and the history, and the operations that change them. */
export function createAppState() {
  let state: AppState = { settings: DEFAULT_SETTINGS, settingsReady: false, history: [], isLoading: true };
  const changes = createSignal();

  function show(change: Partial<AppState>) {
    state = { ...state, ...change };
    changes.emit();
  }

  const settingsState = createSettingsState(show);

  async function load() {
    await settingsState.load();
    show({ history: await store.loadHistory(), isLoading: false });
  }

  const refreshHistory = async () => show({ history: await store.loadHistory() });

  async function addQuotation(quotation: Quotation): Promise<void> {
    await mustBeStored(store.saveQuotation(quotation));
    await refreshHistory();
  }

  async function updateQuotation(quotation: Quotation): Promise<void> {
    await store.updateQuotation(quotation);
    await refreshHistory();
  }

  async function removeFromHistory(id: string): Promise<void> {
    const deleted = (await store.loadHistory()).find((stored) => stored.id === id);
    await mustBeStored(store.deleteQuotation(id));
    await changeOperations(state.settings, (operations) => {
      // What is still held for a delivered job went out with it, though nobody had started its production.
      const left = deleted?.status === 'entregado' ? takeHeldMaterial(operations, deleted, 'released') : operations;
      return cancelDeletedQuotation(left, id);
    });
    await refreshHistory();
  }

  async function updateQuotationStatus(id: string, status: QuotationStatus): Promise<void> {
    await mustBeStored(store.updateQuotationStatus(id, status));
    const quotation = (await store.loadHistory()).find((stored) => stored.id === id);
    const effect = STATUS_EFFECTS[status];
    if (quotation && effect) await changeOperations(state.settings, (operations) => effect(operations, quotation));
    // Read again: another change may have been stored while the work orders were.
    await refreshHistory();
  }

  let loading: Promise<void> | null = null;

  return {
    current: () => state,
    subscribe: changes.subscribe,
    /** Begins the one load of the app's life. */
    start: () => (loading ??= load()),
    refreshSettings: settingsState.refreshSettings,
    /**
     * A change of the history rejects when it isn't stored. Of settings that aren't stored the user is told from here,
     * and `updateSettings` answers whether they were. Screens run effects keyed on these: they are the same functions
     * for ever.
     */
    operations: {
      updateSettings: settingsState.updateSettings,
      importSettings: settingsState.importSettings,
      addQuotation,
      updateQuotation,
      removeFromHistory,
      updateQuotationStatus,
      refreshHistory,
    },
  };
}

/** Work orders and the screen must not go ahead of what is stored. */
async function mustBeStored(answer: Promise<boolean>): Promise<void> {
  if (!(await answer)) throw new Error('No se pudo guardar el historial.');
}
