/*
 * Runs a portal sign-in from the opened address to the stored session, with page, launch address
 * and opener kept in memory. startSignIn leaves a pending sign-in behind and gives its state;
 * handleOAuthCallback then uses that up, so each further answer that is to be accepted needs a new
 * start.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startTestServer } from '@/e2e/server/unit-tests';
import { ANA } from '@/e2e/server/state';
import { buildInfo } from '@/lib/platform/build-info/index.memory';
import { memoryLaunch } from '@/lib/platform/launch-url/index.memory';
import { memoryOpener } from '@/lib/platform/open/index.memory';
import { memoryPage } from '@/lib/platform/page/index.memory';
import { handleOAuthCallback } from './oauth-callback';
import { startOAuthLogin } from './portal-sign-in';
import { getSessionToken, getUserInfo } from './session-store';

const SUCCESS = { next: '/account', afterMs: 1000 };

beforeEach(() => {
  // Without a page address isGoogleWebAnswer is false, so these tests take the portal's way and
  // not Google's.
  memoryPage.address = null;
  memoryLaunch.url = null;
});

/** Opens the portal of a build that has one; gives the state that its answer carries. */
async function startSignIn(answer: object = { app_session_id: 'from-portal', user: ANA }) {
  const server = startTestServer();
  buildInfo.extras = { ...buildInfo.extras, portal: 'https://portal.example', appId: 'erp' };
  server.respond('/api/oauth/mobile', () => Response.json(answer));
  await startOAuthLogin();
  const { searchParams } = new URL(memoryOpener.opened.at(-1) ?? '');
  expect([...searchParams.keys()]).toEqual(['appId', 'redirectUri', 'state', 'type']);
  const state = searchParams.get('state') ?? '';
  // The state is the redirect address in base64, so it is the same for every sign-in of this
  // build; what makes an answer count once is the pending record.
  expect(atob(state)).toBe(searchParams.get('redirectUri'));
  return state;
}

test('the answer to a sign-in of this app signs in, once', async () => {
  const state = await startSignIn();
  expect(await handleOAuthCallback({ code: 'c', state })).toEqual(SUCCESS);
  expect([await getSessionToken(), (await getUserInfo())?.name]).toEqual(['from-portal', 'Ana Torres']);
  // The first answer deleted the pending record, so the same code and state find nothing to match.
  await expect(handleOAuthCallback({ code: 'c', state })).rejects.toThrow('Failed to complete authentication');
});

test('a link from outside changes no session', async () => {
  startTestServer();
  for (const link of [{ sessionToken: 'theirs' }, { code: 'c', state: 's' }]) {
    await expect(handleOAuthCallback(link)).rejects.toThrow('Failed to complete authentication');
  }
  const state = await startSignIn();
  // A wrong state also uses up the pending sign-in, so the next step has to start another.
  await expect(handleOAuthCallback({ sessionToken: 'theirs', state: 'other' })).rejects.toThrow('Failed to complete');
  await startSignIn();
  // One millisecond past the limit of 600,000. The state from the first start still matches the
  // second, so the age alone makes this answer fail.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 600_001 });
  await expect(handleOAuthCallback({ code: 'c', state })).rejects.toThrow('Failed to complete');
  vi.useRealTimers();
  expect(await getSessionToken()).toBeNull();
});

test('a screen that opens before its parameters leaves the sign-in pending', async () => {
  const state = await startSignIn();
  await expect(handleOAuthCallback({})).rejects.toThrow('Missing code or state parameter');
  // Encoded because base64 may contain "+", which URLSearchParams would read as a blank.
  memoryLaunch.url = `workshop://oauth/callback?code=c&state=${encodeURIComponent(state)}`;
  expect(await handleOAuthCallback({})).toEqual(SUCCESS);
});

test('the session token may come at once, with a user whose accents last, or one that is unreadable', async () => {
  await startSignIn();
  // Buffer encodes as UTF-8, where "é" takes two bytes; atob alone would give two wrong letters
  // for it.
  const user = Buffer.from(JSON.stringify({ ...ANA, name: 'José Núñez' })).toString('base64');
  await handleOAuthCallback({ sessionToken: 'direct', user });
  await startSignIn();
  await handleOAuthCallback({ sessionToken: 'direct', user });
  expect((await getUserInfo())?.name).toBe('José Núñez');
  await startSignIn();
  // The "!" makes atob throw, so the user is left out while the token is still stored and the
  // sign-in succeeds.
  expect(await handleOAuthCallback({ sessionToken: 'direct', user: 'no base64!' })).toEqual(SUCCESS);
  expect(await getUserInfo()).toBeNull();
});

test.each([
  [{ error: 'access_denied', code: 'c' }, {}, 'access_denied'],
  [{ code: 'c' }, {}, 'Missing code or state parameter'],
  [{ code: 'c', state: 'right' }, { user: ANA }, 'No session token received'],
])('%j fails with its reason', async (parameters, answer, message) => {
  const state = await startSignIn(answer);
  // "right" only marks the case that needs a state; the real one is known once the sign-in has
  // started.
  const sent = 'state' in parameters ? { ...parameters, state } : parameters;
  await expect(handleOAuthCallback(sent)).rejects.toThrow(message);
  expect(await getSessionToken()).toBeNull();
});
