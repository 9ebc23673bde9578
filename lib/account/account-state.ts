import { googleSignIn } from '@/lib/platform/google-sign-in';
import { createSignal } from '@/lib/records/signal';
import { getMe, logout as endSessionOnServer } from './account-calls';
import { accountUserOf } from './account-user';
import {
  clearUserInfo,
  closeSession,
  getSessionToken,
  getUserInfo,
  removeSessionToken,
  setUserInfo,
  subscribeToSessionChanges,
} from './session-store';
import type { AccountUser } from './types';

export interface AccountState {
  user: AccountUser | null;
  /** The account is being read, or was never read. */
  loading: boolean;
  /** Why the last read failed. */
  error: Error | null;
}

/** The account as one screen sees it. All of them agree through the stored session. */
export function createAccountState() {
  let state: AccountState = { user: null, loading: true, error: null };
  let readsUnderWay = 0;
  const changes = createSignal();
  const set = (change: Partial<AccountState>) => {
    state = { ...state, ...change };
    changes.emit();
  };

  /** Reads the account. Never fails: the reason goes into `error`. */
  async function refresh(): Promise<void> {
    readsUnderWay += 1;
    set({ loading: true, error: null });
    await readAccount(set);
    readsUnderWay -= 1;
    // A sign-in starts a second read: the first one's end must not show what the second is about to replace.
    set({ loading: readsUnderWay > 0 });
  }

  /** Signs this device out, whether or not the server can be told. */
  async function logout(): Promise<void> {
    await endSessionOnServer().catch(() => console.error('[Auth] Logout API call failed'));
    await googleSignIn.signOut().catch(() => undefined);
    await closeSession();
    set({ user: null, error: null });
  }

  return {
    current: () => state,
    subscribe: changes.subscribe,
    refresh,
    logout,
    /** Reads the account now and after each sign-in or sign-out, until the returned function is called. */
    follow() {
      void refresh();
      return subscribeToSessionChanges(() => void refresh());
    },
    /** For who reads only when asked: nothing is under way. */
    rest: () => set({ loading: readsUnderWay > 0 }),
  };
}

async function readAccount(show: (change: Partial<AccountState>) => void): Promise<void> {
  const token = await getSessionToken();
  if (token === null) return show({ user: null });
  const lastSeen = await getUserInfo();
  if (lastSeen) show({ user: lastSeen });
  const answer = await getMe().then(
    (user) => ({ user }),
    // Read again: a sign-in stores its user after the token that started this read.
    async (error: Error) => ({ error, user: await getUserInfo() }),
  );
  // Someone signed in or out meanwhile: the answer is about a session that has ended, and a newer read is on its way.
  if ((await getSessionToken()) !== token) return;
  if ('error' in answer) return show(answer);
  if (answer.user) {
    const user = accountUserOf(answer.user);
    show({ user });
    await setUserInfo(user);
  } else {
    await removeSessionToken();
    await clearUserInfo();
    show({ user: null });
  }
}
