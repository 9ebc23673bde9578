/*
 * Checks how the account state reads, shows and ends a session, with a test server in place of the
 * real one. Tests put a token, and at times a user, into the session store, replace the server's
 * answer for a path, then refresh, follow or log out. They look at both the state and the store,
 * since a screen may show nobody while the device still holds a session. Where order matters,
 * answers are held back, so that a sign-in or sign-out falls between a question and its answer.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { startTestServer } from '@/e2e/server/unit-tests';
import { ANA } from '@/e2e/server/state';
import { memoryGoogle } from '@/lib/platform/google-sign-in/index.memory';
import { createAccountState } from './account-state';
import { getSessionToken, getUserInfo, setSessionToken, setUserInfo } from './session-store';

const LUIS = { ...ANA, id: 8, name: 'Luis', email: 'luis@taller.example' };

/** A server that holds back its answers to account reads until `release` is called, each with its turn. */
function startSlowServer() {
  const server = startTestServer();
  const waiting: (() => void)[] = [];
  server.respond('/api/auth/me', async (request) => {
    // The session is looked up when the request arrives, before the wait, so a session that a test
    // adds later doesn't change an answer already held back.
    const user = server.state.sessions[request.headers.get('Authorization')?.replace('Bearer ', '') ?? ''];
    await new Promise<void>((resolve) => waiting.push(resolve));
    return user ? Response.json({ user }) : new Response('', { status: 401 });
  });
  // Waits for requests to arrive, since a read goes through the session store before it asks the
  // server. Released requests stay in `waiting`, so `count` runs from the start of the test: the
  // second read is `asked(2)`, even after the first was let go.
  const asked = async (count: number) => {
    while (waiting.length < count) await new Promise((resolve) => setTimeout(resolve));
  };
  return { ...server, waiting, asked };
}

test('without a session nothing is asked', async () => {
  const { requests } = startTestServer();
  const account = createAccountState();
  await account.refresh();
  expect(account.current()).toEqual({ user: null, loading: false, error: null });
  expect(requests).toEqual([]);
});

test('the user of last time shows at once, and stays while the server is out of reach', async () => {
  const server = startTestServer();
  await setSessionToken('session');
  await setUserInfo(ANA);
  // A rejected fetch reaches `getMe` as a plain error, not as a 401 or 403, so the read keeps the
  // token and only reports the failure.
  server.respond('/api/auth/me', () => Promise.reject(new TypeError('no network')));
  const account = createAccountState();
  const read = account.refresh();
  await new Promise((resolve) => setTimeout(resolve));
  expect(account.current().user).toEqual(ANA);
  await read;
  expect(account.current()).toMatchObject({ user: ANA, loading: false, error: { message: expect.any(String) } });
  expect(await getSessionToken()).toBe('session');
});

test('a read that fails shows the user of the present session, not the one before', async () => {
  const server = startTestServer();
  await setSessionToken('session of Luis');
  await setUserInfo(ANA);
  // A sign-in stores its user after its token, which has started this read.
  server.respond('/api/auth/me', () => setUserInfo(LUIS).then(() => Promise.reject(new TypeError('no network'))));
  const account = createAccountState();
  await account.refresh();
  // Ana was in the store when the read began. The failure path reads the store once more, and by
  // then Luis is there.
  expect(account.current().user).toEqual(LUIS);
});

// Both answers end as null in `getMe`: the 403 by its status, the empty user because an object
// without keys counts as no user. A null user is what makes the read clear the token and the
// stored user.
test.each([
  ['refuses the session', new Response('', { status: 403 })],
  ['knows no user', Response.json({ user: {} })],
])('a server that %s signs the device out, on every screen', async (_, response) => {
  const server = startTestServer();
  await setSessionToken('session');
  await setUserInfo(ANA);
  // A body can be read only once, and both account states may ask, so each request gets its own
  // copy.
  server.respond('/api/auth/me', () => response.clone());
  const [first, second] = [createAccountState(), createAccountState()];
  const end = second.follow();
  await first.refresh();
  // `follow` doesn't hand out the read it starts, so the test gives the second state a turn to
  // finish.
  await new Promise((resolve) => setTimeout(resolve));
  expect([first.current().user, second.current().user]).toEqual([null, null]);
  expect([await getSessionToken(), await getUserInfo()]).toEqual([null, null]);
  end();
});

test('the late refusal of an old session leaves a new one signed in', async () => {
  const server = startSlowServer();
  // The server has no session called `old`, so the held answer to this read is a 401.
  await setSessionToken('old');
  const account = createAccountState();
  const end = account.follow();
  await server.asked(1);
  server.state.sessions.new = LUIS;
  // Storing a token tells the follower, which starts a second read while the first is still
  // waiting.
  await setSessionToken('new');
  await server.asked(2);
  // The 401 is let go first. The read finds `new` in the store where it began with `old`, and
  // stops before it would remove the token. One of two reads is then still under way, so `loading`
  // stays true.
  server.waiting[0]?.();
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(account.current().loading).toBe(true);
  expect(await getSessionToken()).toBe('new');
  server.waiting[1]?.();
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(account.current()).toMatchObject({ user: { name: 'Luis' }, loading: false });
  end();
});

test('signing out waits three seconds at most for a silent server', async () => {
  const server = startTestServer();
  server.respond(
    '/api/auth/logout',
    ({ signal }) => new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason))),
  );
  await setSessionToken('session');
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  // Not awaited here, because the faked clock stands still until the test moves it.
  const signedOut = createAccountState().logout();
  // The limit of the logout call is 3000 ms: at 2900 the token is still stored, and at 2900 + 200
  // = 3100 the wait has ended and the session is closed.
  await vi.advanceTimersByTimeAsync(2900);
  expect(await getSessionToken()).toBe('session');
  await vi.advanceTimersByTimeAsync(200);
  await signedOut;
  expect(await getSessionToken()).toBeNull();
});

test('signing out works without the server, and a late answer brings nobody back', async () => {
  const server = startSlowServer();
  server.state.sessions.session = ANA;
  await setSessionToken('session');
  server.respond('/api/auth/logout', () => Promise.reject(new TypeError('no network')));
  // The counter is shared through the module, so it starts from zero here for the 1 expected
  // below.
  memoryGoogle.signOuts = 0;
  const account = createAccountState();
  const read = account.refresh();
  await server.asked(1);
  await account.logout();
  // The held answer names Ana, but the stored token is now null and no longer the one the read
  // began with, so the user is neither shown nor stored.
  server.waiting[0]?.();
  await read;
  expect(account.current()).toEqual({ user: null, loading: false, error: null });
  expect([await getSessionToken(), await getUserInfo()]).toEqual([null, null]);
  expect(memoryGoogle.signOuts).toBe(1);
});
