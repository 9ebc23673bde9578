import { linkGoogleIdToken, signInWithGoogleIdToken } from './account-calls';
import { getSessionToken, setSessionToken, setUserInfo } from './session-store';
import type { AccountSession } from './types';

/** What the server is asked for: a session, or to add the Google identity to the account that is signed in. */
export type GoogleMode = 'sign-in' | 'link';

/**
 * Exchanges Google's ID token for a session and stores it. A server that refuses leaves the old one, and who signs
 * out meanwhile stays signed out.
 */
export async function completeGoogleCredential(
  mode: GoogleMode,
  idToken: string,
  onComplete?: () => Promise<void>,
  nonce?: string,
): Promise<AccountSession> {
  const wasSignedIn = (await getSessionToken()) !== null;
  const session = await (mode === 'link' ? linkGoogleIdToken : signInWithGoogleIdToken)(idToken, nonce);
  if (wasSignedIn && (await getSessionToken()) === null) {
    throw new Error('La sesión se cerró antes de que terminara el acceso con Google. Inténtalo de nuevo.');
  }
  await setSessionToken(session.sessionToken);
  await setUserInfo(session.user);
  await onComplete?.();
  return session;
}
