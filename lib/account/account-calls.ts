import { isRecord } from '@/lib/records/is-record';
import { apiCall, ApiHttpError, bearer } from './api-call';
import { askServer } from './ask-server';
import type { AccountSession, AccountUser } from './types';

/** The user of this device's session; null when the server no longer knows the session. */
export async function getMe(): Promise<AccountUser | null> {
  try {
    return sessionIn(await apiCall('/api/auth/me')).user ?? null;
  } catch (error) {
    if (error instanceof ApiHttpError && (error.status === 401 || error.status === 403)) return null;
    throw error;
  }
}

/** Until it has ended the device stays signed in, so a silent server isn't waited for long. */
export async function logout(): Promise<void> {
  await apiCall('/api/auth/logout', { method: 'POST', limitMs: 3000 });
}

/** Ends a sign-in through the portal. The answer may lack the token, the user or both. */
export async function exchangeOAuthCode(code: string, state: string): Promise<Partial<AccountSession>> {
  return sessionIn(await apiCall(`/api/oauth/mobile?${new URLSearchParams({ code, state })}`));
}

/** Asks the server to set the browser's session cookie too. False when it doesn't. */
export async function establishSession(token: string): Promise<boolean> {
  try {
    const headers = { 'Content-Type': 'application/json', ...bearer(token) };
    return (await askServer('/api/auth/session', { method: 'POST', headers })).ok;
  } catch {
    console.error('[Auth] Failed to establish the session cookie');
    return false;
  }
}

/** The nonce is that of the browser's sign-in; a device has none. */
export const signInWithGoogleIdToken = (idToken: string, nonce?: string) =>
  exchangeGoogleIdToken('/api/account/google/session', idToken, nonce);

/** Adds the Google identity to the account that is signed in here. */
export const linkGoogleIdToken = (idToken: string, nonce?: string) =>
  exchangeGoogleIdToken('/api/account/google/link', idToken, nonce);

async function exchangeGoogleIdToken(path: string, idToken: string, nonce?: string): Promise<AccountSession> {
  const answer = await apiCall(path, { method: 'POST', body: JSON.stringify({ idToken, nonce }) });
  const { sessionToken, user } = sessionIn(answer);
  if (!sessionToken || !user) throw new Error('Google no devolvió una sesión de Cuenta TOLVARINESCA.');
  return { sessionToken, user };
}

/** An empty user counts as none, as does an empty token. */
function sessionIn(answer: unknown): Partial<AccountSession> {
  if (!isRecord(answer)) return {};
  const { app_session_id: token, user } = answer;
  return {
    ...(typeof token === 'string' && token !== '' && { sessionToken: token }),
    ...(isRecord(user) && Object.keys(user).length > 0 && { user: user as unknown as AccountUser }),
  };
}
