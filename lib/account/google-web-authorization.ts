import { clock } from '@/lib/platform/clock';
import { page } from '@/lib/platform/page';
import { randomSource } from '@/lib/platform/random';
import { secureStore } from '@/lib/platform/secure-store';
import { isRecord } from '@/lib/records/is-record';
import { parseJson } from '@/lib/storage/parse-json';
import type { GoogleMode } from './google-credential';
import { PENDING_SIGN_IN_MS } from './portal-sign-in';

/** In the browser Google is a page of its own, which sends the user back to "/oauth/callback". */
const GOOGLE_PAGE = 'https://accounts.google.com/o/oauth2/v2/auth';

/** In the tab's session storage: it outlasts the way to Google and back. */
const PENDING_KEY = '@tolvarinesca_google_web_authorization';

interface WebAuthorization {
  mode: GoogleMode;
  /** The path of the app that goes on afterwards. */
  returnTo: string;
}

export interface GoogleWebAnswer extends WebAuthorization {
  idToken: string;
  nonce: string;
}

/** Remembers what is asked and gives the address of Google's page. */
export async function beginGoogleWebAuthorization(request: WebAuthorization & { clientId: string }): Promise<string> {
  const address = page.address();
  if (!address) throw new Error('El acceso con Google requiere un navegador web.');
  const [state, nonce] = [randomHex(), randomHex()];
  const { mode, returnTo } = request;
  const pending = { state, nonce, mode, returnTo: ownPath(returnTo), createdAt: clock.now().getTime() };
  await secureStore.set(PENDING_KEY, JSON.stringify(pending));
  const parameters = new URLSearchParams({
    client_id: request.clientId,
    redirect_uri: `${address.origin}/oauth/callback`,
    response_type: 'id_token',
    scope: 'openid email profile',
    state,
    nonce,
    prompt: 'select_account',
  });
  return `${GOOGLE_PAGE}?${parameters}`;
}

/** Whether the page is where Google sent the user back. */
export const isGoogleWebAnswer = async (): Promise<boolean> =>
  answerParameters().has('id_token') || (page.address() !== null && (await secureStore.get(PENDING_KEY)) !== null);

/** Takes Google's answer from the page's address, once. Null when there is none. */
export async function consumeGoogleWebAuthorization(): Promise<GoogleWebAnswer | null> {
  const answer = answerParameters();
  if (!['id_token', 'state', 'error'].some((name) => answer.has(name))) return null;
  const stored = await secureStore.get(PENDING_KEY);
  await secureStore.delete(PENDING_KEY);
  if (stored === null) {
    throw new Error('No se encontró una solicitud de Google pendiente. Vuelve a iniciar desde Cuenta TOLVARINESCA.');
  }
  const pending = parseJson(stored);
  if (!isRecord(pending)) throw new Error('La solicitud de Google no es válida. Vuelve a iniciar sesión.');
  const age = clock.now().getTime() - Number(pending.createdAt);
  if (!(age <= PENDING_SIGN_IN_MS) || pending.state !== answer.get('state')) {
    throw new Error('La verificación de seguridad de Google venció o no coincide. Inténtalo nuevamente.');
  }
  if (answer.has('error')) throw new Error(`Google no autorizó el acceso (${answer.get('error')}).`);
  const idToken = answer.get('id_token');
  if (!idToken) throw new Error('Google no devolvió la identidad solicitada.');
  const mode = pending.mode === 'link' ? 'link' : 'sign-in';
  return { idToken, nonce: String(pending.nonce), mode, returnTo: ownPath(pending.returnTo) };
}

/** Google puts the ID token behind the "#": it must not stay in the browser's history. */
export function clearGoogleWebAuthorizationFragment(): void {
  const address = page.address();
  if (address) page.replaceAddress(`${address.pathname}${address.search}`);
}

/** What stands in the query counts before what stands behind the "#". */
function answerParameters(): URLSearchParams {
  const address = page.address();
  const parameters = new URLSearchParams(address?.search);
  for (const [name, value] of new URLSearchParams(address?.hash.slice(1))) {
    if (!parameters.has(name)) parameters.set(name, value);
  }
  return parameters;
}

/** "//" begins the address of another site. */
const ownPath = (path: unknown): string =>
  typeof path === 'string' && path.startsWith('/') && !path.startsWith('//') ? path : '/account';

const randomHex = () => Array.from(randomSource.bytes(24), (byte) => byte.toString(16).padStart(2, '0')).join('');
