import { launchUrl } from '@/lib/platform/launch-url';
import { establishSession, exchangeOAuthCode } from './account-calls';
import { accountUserOf } from './account-user';
import { completeGoogleCredential } from './google-credential';
import { rememberGoogleNotice } from './google-notice';
import {
  clearGoogleWebAuthorizationFragment,
  consumeGoogleWebAuthorization,
  isGoogleWebAnswer,
} from './google-web-authorization';
import { takePendingSignIn } from './portal-sign-in';
import { setSessionToken, setUserInfo } from './session-store';
import type { AccountUser } from './types';

/** What "/oauth/callback" was opened with; an empty text counts as missing. */
export interface CallbackParameters {
  code?: string;
  state?: string;
  error?: string;
  sessionToken?: string;
  /** The user's record: JSON in base64. */
  user?: string;
}

export interface CallbackResult {
  /** The path that goes on from here, and after how long. */
  next: string;
  afterMs: number;
}

/** Signs the device in with what the portal or Google sent back. Fails with what the user is told. */
export async function handleOAuthCallback(parameters: CallbackParameters): Promise<CallbackResult> {
  if (await isGoogleWebAnswer()) return finishGoogleSignIn();
  const answer = await answerOf(parameters);
  // A screen that opens before its parameters are there has nothing to use the pending sign-in for.
  if (!answer) throw new Error(NOTHING_CAME);
  const expected = await takePendingSignIn(answer.state);
  if (answer.error && !parameters.sessionToken) throw new Error(answer.error);
  if (!answer.sessionToken && !(answer.code && answer.state)) throw new Error(NOTHING_CAME);
  if (!expected) throw new Error(NOT_COMPLETED);
  if (answer.sessionToken) await storeSession(answer.sessionToken, decodeUser(parameters.user));
  else await exchange(answer.code ?? '', answer.state ?? '');
  return { next: '/account', afterMs: 1000 };
}

export const NOT_COMPLETED = 'Failed to complete authentication';
const NOTHING_CAME = 'Missing code or state parameter';

async function finishGoogleSignIn(): Promise<CallbackResult> {
  const answer = await consumeGoogleWebAuthorization().finally(clearGoogleWebAuthorizationFragment);
  if (!answer) throw new Error('No se recibió una respuesta válida de Google.');
  const session = await completeGoogleCredential(answer.mode, answer.idToken, undefined, answer.nonce);
  await establishSession(session.sessionToken);
  // The invitation that may have led to Google ended with its page.
  await rememberGoogleNotice();
  return { next: answer.returnTo, afterMs: 450 };
}

/** The parameters of the screen, or those of the address that started the app. */
async function answerOf(parameters: CallbackParameters): Promise<CallbackParameters | null> {
  if (hasAnswer(parameters)) return parameters;
  const query = (await launchUrl.get())?.replace(/^[^?#]*|#.*$/gs, '');
  const started: CallbackParameters = Object.fromEntries(new URLSearchParams(query));
  return hasAnswer(started) ? started : null;
}

const hasAnswer = ({ code, state, error, sessionToken }: CallbackParameters) =>
  Boolean(code || state || error || sessionToken);

async function exchange(code: string, state: string) {
  const { sessionToken, user } = await exchangeOAuthCode(code, state);
  if (!sessionToken) throw new Error('No session token received');
  await storeSession(sessionToken, user);
}

async function storeSession(token: string, user: AccountUser | undefined) {
  await setSessionToken(token);
  if (user) await setUserInfo(accountUserOf(user));
}

/** A record that can't be read is left out: the server is asked for the user anyway. */
function decodeUser(base64: string | undefined): AccountUser | undefined {
  if (!base64) return undefined;
  try {
    // An address turns "+" into a blank.
    const bytes = Uint8Array.from(atob(base64.replaceAll(' ', '+')), (letter) => letter.charCodeAt(0));
    return JSON.parse(new TextDecoder().decode(bytes)) as AccountUser;
  } catch {
    console.error('[OAuth] Failed to parse user data');
    return undefined;
  }
}
