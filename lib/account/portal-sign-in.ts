import { clock } from '@/lib/platform/clock';
import { opener } from '@/lib/platform/open';
import { page } from '@/lib/platform/page';
import { secureStore } from '@/lib/platform/secure-store';
import { isRecord } from '@/lib/records/is-record';
import { parseJson } from '@/lib/storage/parse-json';
import { getApiBaseUrl } from './server-address';
import { getApiServerConfig } from './server-config';

/** How long a sign-in may take before its answer counts as someone else's. */
export const PENDING_SIGN_IN_MS = 600_000;

/** In the secure store, as the app may be ended while the browser is in front. */
const PENDING_KEY = 'pending_portal_sign_in';

/** Where the portal sends the user back. */
export function getRedirectUri(): string {
  return page.address()
    ? `${getApiBaseUrl() ?? ''}/api/oauth/callback`
    : `${getApiServerConfig().deepLinkScheme}://oauth/callback`;
}

export function getLoginUrl(): string {
  const { portal, appId } = getApiServerConfig();
  if (!portal) throw new Error('Esta versión de la app no tiene un portal de acceso configurado.');
  const redirectUri = getRedirectUri();
  // Portal and server may read the address from it.
  const state = btoa(redirectUri);
  return `${portal}/app-auth?${new URLSearchParams({ appId, redirectUri, state, type: 'signIn' })}`;
}

/** Opens the portal. Its answer comes to "/oauth/callback". */
export async function startOAuthLogin(): Promise<void> {
  const address = getLoginUrl();
  const pending = { state: new URL(address).searchParams.get('state'), startedAt: clock.now().getTime() };
  await secureStore.set(PENDING_KEY, JSON.stringify(pending));
  if (page.address()) return page.goTo(address);
  if (!(await opener.canOpenWeb(address))) {
    console.error('[OAuth] Cannot open login URL: URL scheme not supported');
    return;
  }
  await opener.openWeb(address).catch(() => console.error('[OAuth] Failed to open login URL'));
}

/**
 * Whether a sign-in that this app started is waiting for an answer with that state; an answer may carry none. Each is
 * answered once. Without this check any link could sign the device in to someone else's account.
 */
export async function takePendingSignIn(state: string | undefined): Promise<boolean> {
  const pending = parseJson(await secureStore.get(PENDING_KEY));
  await secureStore.delete(PENDING_KEY);
  if (!isRecord(pending)) return false;
  const age = clock.now().getTime() - Number(pending.startedAt);
  return age <= PENDING_SIGN_IN_MS && (!state || state === pending.state);
}
