import { secureStore } from '@/lib/platform/secure-store';
import { createSignal } from '@/lib/records/signal';
import type { AccountUser } from './types';

const SESSION_TOKEN_KEY = 'app_session_token';
const USER_INFO_KEY = 'varnu-runtime-user-info';

const sessionChanges = createSignal();

/** Calls the listener whenever a session token was stored or removed, before that operation ends. */
export const subscribeToSessionChanges = sessionChanges.subscribe;

/** The token as the server issued it; null when nobody is signed in, or the store can't tell. */
export const getSessionToken = () => attempt('read the session', () => secureStore.get(SESSION_TOKEN_KEY));

/** Rejects when the token could not be stored: nobody would be signed in. Store the token first, then its user. */
export async function setSessionToken(token: string): Promise<void> {
  try {
    await secureStore.set(SESSION_TOKEN_KEY, token);
  } catch (error) {
    console.error('[Auth] Failed to store the session');
    throw error;
  }
  sessionChanges.emit();
}

export const removeSessionToken = () =>
  attempt('remove the session', async () => {
    await secureStore.delete(SESSION_TOKEN_KEY);
    sessionChanges.emit();
  });

/** The user as last seen: what is shown until the server answers, or when it can't be reached. */
export const getUserInfo = () =>
  attempt('read the user', async () => {
    const text = await secureStore.get(USER_INFO_KEY);
    return text ? (JSON.parse(text) as AccountUser) : null;
  });

export const setUserInfo = (user: AccountUser) =>
  attempt('store the user', () => secureStore.set(USER_INFO_KEY, JSON.stringify(user)));

export const clearUserInfo = () => attempt('remove the user', () => secureStore.delete(USER_INFO_KEY));

let signOuts = 0;

/** How often the user has signed out since the start: an answer to what was asked before must not sign in again. */
export const countSignOuts = (): number => signOuts;

/** Signs this device out because the user wants it. */
export async function closeSession(): Promise<void> {
  signOuts += 1;
  await removeSessionToken();
  await clearUserInfo();
}

/** Null when the store fails. Its error can quote what is stored, so the log only names the step. */
async function attempt<T>(step: string, run: () => Promise<T>): Promise<T | null> {
  try {
    return await run();
  } catch {
    console.error(`[Auth] Failed to ${step}`);
    return null;
  }
}
