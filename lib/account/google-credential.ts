import { linkGoogleIdToken, signInWithGoogleIdToken } from './account-calls';
import { countSignOuts, setSessionToken, setUserInfo } from './session-store';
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
  const signOuts = countSignOuts();
  const session = await (mode === 'link' ? linkGoogleIdToken : signInWithGoogleIdToken)(idToken, nonce);
  if (countSignOuts() > signOuts) throw new Error('Cerraste la sesión antes de que terminara el acceso con Google.');
  await setSessionToken(session.sessionToken);
  await setUserInfo(session.user);
  await onComplete?.();
  return session;
}
