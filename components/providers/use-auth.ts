import { useEffect, useState } from 'react';
import type { AccountUser } from '@/lib/account/types';

export interface Auth {
  user: AccountUser | null;
  loading: boolean;
  /** Why the account could not be read. */
  error: Error | null;
  isAuthenticated: boolean;
  /** Reads the account again. Never fails. */
  refresh: () => Promise<void>;
  logout: () => Promise<void>;
}

interface AuthOptions {
  /** Whether to read the account by itself, at first and after each sign-in or sign-out. */
  autoFetch?: boolean;
}

const nothingToDo = async () => {};

/** The signed-in user. Nobody can sign in yet, so there is none. */
export function useAuth(_options: AuthOptions = {}): Auth {
  const [loading, setLoading] = useState(true);
  useEffect(() => void nothingToDo().then(() => setLoading(false)), []);
  return { user: null, loading, error: null, isAuthenticated: false, refresh: nothingToDo, logout: nothingToDo };
}
