/*
 * Follows a Google sign-in or link from the choice of an account to the stored session, on a
 * device and in a browser. On a device `memoryGoogle` hands over the identity at once, the server
 * exchanges it for a session, and the host is called last. In a browser the way is split: the page
 * leaves for Google, and a later call picks up the answer from the page's address and matches it
 * to the pending request by its state.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ANA } from '@/e2e/server/state';
import { startTestServer } from '@/e2e/server/unit-tests';
import { memoryGoogle } from '@/lib/platform/google-sign-in/index.memory';
import { memoryPage } from '@/lib/platform/page/index.memory';
import { createAccountState } from './account-state';
import { continueWithGoogle } from './google-account';
import { canUseGoogleAccount, getGoogleAuthPublicConfig } from './google-config';
import { consumeGoogleWebAuthorization } from './google-web-authorization';
import { getSessionToken, getUserInfo, setSessionToken } from './session-store';
import { buildInfo } from '@/lib/platform/build-info/index.memory';

beforeEach(() => {
  // Without a page address the tests run as on a device; `comeBack` sets one to play the browser.
  memoryPage.address = null;
  // Some tests replace this function, so it is put back before each one.
  memoryGoogle.signIn = async () => ({ idToken: 'google-ana' });
});

const signIn = (onComplete?: () => Promise<void>) =>
  continueWithGoogle({ mode: 'sign-in', returnTo: '/account', onComplete });

// `play` lacks the ending of a client id and drops out of the result, which leaves that channel
// without Google although the web id is there.
test('only what Google calls a client id counts, and each channel has its own', () => {
  const [web, direct] = ['web', 'direct'].map((name) => `${name}.apps.googleusercontent.com`);
  buildInfo.extras = {
    googleAuth: { webClientId: web, androidPlayClientId: 'play', androidDirectClientId: direct },
  };
  expect(getGoogleAuthPublicConfig()).toEqual({ webClientId: web, androidDirectClientId: direct });
  expect([canUseGoogleAccount('play'), canUseGoogleAccount('training')]).toEqual([false, true]);
});

test('the session and its user are stored before the host goes on', async () => {
  startTestServer();
  const seen: unknown[] = [];
  // The callback reads the store itself, so it records what a host would find at that very moment.
  // Storing after the callback would leave null and undefined here.
  await signIn(async () => void seen.push(await getSessionToken(), (await getUserInfo())?.name));
  expect(seen).toEqual([expect.stringMatching(/^session-/), 'Ana Torres']);
});

test('linking names the account by its session, which the new one replaces', async () => {
  const server = startTestServer();
  await signIn();
  const first = await getSessionToken();
  await continueWithGoogle({ mode: 'link', returnTo: '/account' });
  // The linking request must carry the session from before, as that is how the server knows which
  // account to extend.
  expect(server.requests.at(-1)?.headers.get('Authorization')).toBe(`Bearer ${first}`);
  expect(await getSessionToken()).not.toBe(first);
  expect((await getUserInfo())?.googleSubject).toBeTruthy();
});

// The three rows fail at successive stages: no token from Google, an error with an empty message,
// which gets a text of its own, and a refusal whose explanation comes from the server.
test.each([
  ['Google gives no token', async () => ({ idToken: null }), 'Google no entregó el token de identidad solicitado.'],
  ['Google fails silently', () => Promise.reject(new Error('')), 'No fue posible abrir Google.'],
  ['the server refuses', async () => ({ idToken: 'unknown' }), 'Google no reconoce esta identidad.'],
])('when %s the old session stays, and the host hears why', async (_, choose, message) => {
  startTestServer();
  await setSessionToken('old');
  memoryGoogle.signIn = choose;
  await expect(signIn()).rejects.toThrow(message);
  expect(await getSessionToken()).toBe('old');
});

test.each(['sign-in', 'link'] as const)(
  'who signs out while Google is being asked to %s stays signed out',
  async (mode) => {
    const server = startTestServer();
    await signIn();
    // The sign-out happens inside the server's answer, after the request has left and before the
    // new session arrives. The answer itself is a valid one, so only a check made after it can
    // keep `late` out of the store.
    server.respond('/api/account/google', async () => {
      await createAccountState().logout();
      return Response.json({ app_session_id: 'late', user: ANA });
    });
    await expect(continueWithGoogle({ mode, returnTo: '/account' })).rejects.toThrow('Cerraste la sesión');
    expect([await getSessionToken(), await getUserInfo()]).toEqual([null, null]);
  },
);

test('who chooses no account has not failed', async () => {
  const { requests } = startTestServer();
  // Null means the user closed the choice: the promise resolves, but neither the server nor the
  // host hears of it.
  memoryGoogle.signIn = async () => null;
  const onComplete = vi.fn();
  await signIn(onComplete);
  expect([onComplete.mock.calls, requests]).toEqual([[], []]);
});

/** Goes to Google from a browser and comes back with an answer, after that time. */
async function comeBack(afterMs: number, answer: (state: string) => string) {
  startTestServer();
  memoryPage.address = 'https://app.example/account';
  // Only the date is faked, so real timers still run while the clock jumps ahead.
  vi.useFakeTimers({ toFake: ['Date'] });
  try {
    // A path with two leading strokes would lead a browser to another host; the first browser test
    // expects `/account` in its place.
    await continueWithGoogle({ mode: 'link', returnTo: '//elsewhere.example' });
    // By now the page's address is the one that asks Google, and its state is what the answer must
    // bring back.
    const state = new URL(memoryPage.address).searchParams.get('state') ?? '';
    memoryPage.address = `https://app.example/oauth/callback#${answer(state)}`;
    vi.setSystemTime(Date.now() + afterMs);
    // The `await` matters: without it `finally` would restore the real date before the age of the
    // request has been checked.
    return await consumeGoogleWebAuthorization();
  } finally {
    vi.useRealTimers();
  }
}

test("the browser brings back Google's answer, once, and stays in the app", async () => {
  // 600,000 ms, ten minutes, is the last moment that still counts; the table below shows 600,001
  // being refused.
  const answer = await comeBack(600_000, (state) => `id_token=google-ana&state=${state}`);
  expect(answer).toEqual({ idToken: 'google-ana', nonce: expect.any(String), mode: 'link', returnTo: '/account' });
  // The first call used up the pending request, so the same address can't sign in twice.
  await expect(consumeGoogleWebAuthorization()).rejects.toThrow('No se encontró una solicitud de Google pendiente.');
});

// Each row breaks one condition: age, a matching state, a state at all, Google's consent, and the
// identity token. A refusal passes on Google's own code in its message.
test.each([
  ['a late answer', 600_001, (state: string) => `id_token=t&state=${state}`, 'venció o no coincide'],
  ['an answer to someone else', 0, () => 'id_token=t&state=other', 'venció o no coincide'],
  ['an answer without a state', 0, () => 'id_token=t', 'venció o no coincide'],
  ['a refusal', 0, (state: string) => `error=access_denied&state=${state}`, '(access_denied)'],
  ['no identity', 0, (state: string) => `state=${state}`, 'no devolvió la identidad'],
])('%s signs nobody in', async (_, afterMs, answer, message) => {
  await expect(comeBack(afterMs, answer)).rejects.toThrow(message);
});
