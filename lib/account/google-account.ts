import { errorWith } from '@/lib/localization/error-text';
import { googleSignIn } from '@/lib/platform/google-sign-in';
import { page } from '@/lib/platform/page';
import { getGoogleAuthPublicConfig } from './google-config';
import { completeGoogleCredential, type GoogleMode } from './google-credential';
import { beginGoogleWebAuthorization } from './google-web-authorization';

export interface GoogleAccountRequest {
  mode: GoogleMode;
  /** Awaited once the new session is stored; not in the browser, where the page has gone to Google by then. */
  onComplete?: () => Promise<void>;
  /** Lets the user pick the Google account again. */
  forceAccountSelection?: boolean;
  /** The path of the app to which the browser comes back. */
  returnTo: string;
}

/** Signs in, or links, with the Google account that the user chooses; choosing none is no failure. */
export async function continueWithGoogle(request: GoogleAccountRequest): Promise<void> {
  const { mode, onComplete, forceAccountSelection = false, returnTo } = request;
  const { webClientId = '' } = getGoogleAuthPublicConfig();
  if (page.address()) {
    return page.goTo(await beginGoogleWebAuthorization({ clientId: webClientId, mode, returnTo }));
  }
  const chosen = await googleSignIn
    .signIn({ webClientId, chooseAgain: forceAccountSelection })
    .catch((error: unknown) => {
      throw errorWith(error, 'No fue posible abrir Google.');
    });
  if (!chosen) return;
  if (!chosen.idToken) throw new Error('Google no entregó el token de identidad solicitado.');
  try {
    await completeGoogleCredential(mode, chosen.idToken, onComplete);
  } catch (error) {
    throw errorWith(error, 'No fue posible vincular Google.');
  }
}
