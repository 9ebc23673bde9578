/*
 * Creates one app state per mounted provider, starts it, and hands its data and operations,
 * together with the sign-in flags, to the tree below. A change in the state reaches the provider
 * through `useSyncExternalStore` and from there the readers of the context. Whether the settings
 * are ready travels in a second context, so `AppValue` leaves it out.
 */
import { createContext, useContext, useEffect, useMemo, useState, useSyncExternalStore, type ReactNode } from 'react';
import { createAppState, type AppState } from '@/lib/app-state/app-state';
import { background } from '@/lib/platform/background';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { useAuth } from './use-auth';

type Operations = ReturnType<typeof createAppState>['operations'];

export interface AppValue extends Omit<AppState, 'settingsReady'>, Operations {
  isAuthenticated: boolean;
  /** Whether the signed-in user is still being read. */
  authLoading: boolean;
}

const nothing = async () => {};

const AppContext = createContext<AppValue>({
  settings: DEFAULT_SETTINGS,
  history: [],
  isLoading: true,
  isAuthenticated: false,
  authLoading: true,
  // Without a provider a change counts as not stored.
  updateSettings: async () => false,
  importSettings: async () => 0,
  addQuotation: nothing,
  updateQuotation: nothing,
  removeFromHistory: nothing,
  updateQuotationStatus: nothing,
  refreshHistory: nothing,
});

const SettingsReadyContext = createContext(false);

interface AppProviderProps {
  children: ReactNode;
  /** Leaves the signed-in user unread. */
  skipRemoteAuth?: boolean;
}

export function AppProvider({ children, skipRemoteAuth = false }: AppProviderProps) {
  const [appState] = useState(createAppState);
  // `void` keeps the promise from React, which accepts only a cleanup function from an effect. The
  // next effect does hand back what its subscription returns.
  useEffect(() => void appState.start(), [appState]);
  useEffect(() => background.listenToReturn(() => void appState.refreshSettings()), [appState]);
  const { settings, settingsReady, history, isLoading } = useSyncExternalStore(
    appState.subscribe,
    appState.current,
    appState.current,
  );
  const { isAuthenticated, loading: authLoading } = useAuth({ autoFetch: !skipRemoteAuth });
  // `appState` never changes, so a new value arises only when listed data changes; `settingsReady`
  // alone redraws no reader of `useApp`.
  const value = useMemo(
    () => ({ settings, history, isLoading, isAuthenticated, authLoading, ...appState.operations }),
    [settings, history, isLoading, isAuthenticated, authLoading, appState],
  );
  return (
    <SettingsReadyContext.Provider value={settingsReady}>
      <AppContext.Provider value={value}>{children}</AppContext.Provider>
    </SettingsReadyContext.Provider>
  );
}

/** The settings, the history and what changes them. */
export const useApp = () => useContext(AppContext);

/** Whether the stored settings have been read. The screens open only then, or their drafts would hold the defaults. */
export const useSettingsReady = () => useContext(SettingsReadyContext);
