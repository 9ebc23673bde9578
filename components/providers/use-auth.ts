import { useEffect, useState, useSyncExternalStore } from 'react';
import { createAccountState, type AccountState } from '@/lib/account/account-state';

export interface Auth extends AccountState {
  isAuthenticated: boolean;
  /** Reads the account again. Never fails. */
  refresh: () => Promise<void>;
  /** Signs this device out. Never fails. */
  logout: () => Promise<void>;
}

interface AuthOptions {
  /** Whether to read the account by itself, at first and after each sign-in or sign-out. */
  autoFetch?: boolean;
}

/** The signed-in user. */
export function useAuth({ autoFetch = true }: AuthOptions = {}): Auth {
  const [account] = useState(createAccountState);
  const state = useSyncExternalStore(account.subscribe, account.current, account.current);
  useEffect(() => (autoFetch ? account.follow() : account.rest()), [account, autoFetch]);
  return { ...state, isAuthenticated: state.user !== null, refresh: account.refresh, logout: account.logout };
}
