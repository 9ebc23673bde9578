/*
 * Drives the client of `rpc.ts` against a test server and checks both what leaves it and how
 * answers and refusals come back. The tests read the recorded requests to see which calls shared a
 * batch and whether session and cookies went along. The last one replaces `fetch` and uses a fake
 * clock to measure how long each kind of call waits.
 */
import { expect, test, vi } from 'vitest';
import { startTestServer } from '@/e2e/server/unit-tests';
import { setSessionToken } from '@/lib/account/session-store';
import { buildInfo } from '@/lib/platform/build-info';
import { createRpcClient } from './rpc';

const version = { product: 'erp', channel: 'play', versionCode: 7 } as const;
const decision = { participation: 'accepted', stateCode: 'MX-JAL', noticeVersion: '1' } as const;

test('a build without a server address sends nothing, not even to its own page', async () => {
  const { requests } = startTestServer();
  buildInfo.extras = {};
  // The client's address is the bare path `/api/trpc`, which a browser would resolve against the
  // page it shows. The call therefore has to fail before anything is fetched.
  await expect(createRpcClient().release.minimumVersion.query(version)).rejects.toThrow('servidor configurado');
  expect(requests).toEqual([]);
});

test('calls made together travel in one request, with the session of that moment', async () => {
  const server = startTestServer();
  const client = createRpcClient();
  // Stored after the client was made: the header is built for each request, not once at creation.
  await setSessionToken('session of Ana');
  // `allSettled`, as one of the two calls is meant to be refused.
  const [, deletion] = await Promise.allSettled([
    client.release.minimumVersion.query(version),
    client.account.globalDeletionStatus.query(),
  ]);

  expect(deletion).toMatchObject({ status: 'rejected', reason: { message: 'Inicia sesión.' } });
  expect(server.requests).toHaveLength(1);
  expect(server.requests[0]?.headers.get('Authorization')).toBe('Bearer session of Ana');
  expect(server.requests[0]?.credentials).toBe('include');
});

test('prices travel apart from the account, and dates come back as dates', async () => {
  const server = startTestServer();
  await setSessionToken('session of Ana');
  const client = createRpcClient();
  const [, decided] = await Promise.all([
    client.release.minimumVersion.query(version),
    client.costReferences.nativeDecide.mutate({ participantId: 'erp-1', decision }),
    client.costReferences.nativeSubmit.mutate({ participantId: 'erp-1', contributions: [] }),
  ]);

  // Plain JSON would leave a string here; superjson restores the type.
  expect(decided.acceptedAt).toBeInstanceOf(Date);
  const prices = server.requests.filter(({ url }) => url.includes('costReferences'));
  // Three calls make two requests: the version goes alone by the account's link, the two price
  // calls share the anonymous one.
  expect(server.requests).toHaveLength(2);
  expect(prices.map(({ headers, credentials }) => [headers.get('Authorization'), credentials])).toEqual([
    [null, 'omit'],
  ]);
});

test.each([
  [{ error: 'La sesión terminó.' }, 'La sesión terminó.'],
  [{}, 'No hay respuesta del servidor'],
])('a gateway that refuses with %j is understood', async (body, message) => {
  startTestServer().respond('/api/trpc', () => Response.json(body, { status: 401 }));
  await expect(createRpcClient().release.minimumVersion.query(version)).rejects.toThrow(message);
});

test('a silent server is given up, a large submission later', async () => {
  startTestServer();
  vi.useFakeTimers();
  try {
    // Never answers and ends only when its signal aborts, so a call without a time limit would
    // stay open for good.
    const silence = (_: string, { signal }: RequestInit) =>
      new Promise((_resolve, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));
    vi.stubGlobal('fetch', silence);
    const client = createRpcClient();
    const ended: string[] = [];
    const note = (name: string) => (error: Error) => void ended.push(`${name}: ${error.message}`);
    void client.release.minimumVersion.query(version).catch(note('version'));
    void client.costReferences.nativeSubmit.mutate({ participantId: '1', contributions: [] }).catch(note('prices'));

    // The two steps enclose the usual limit between 14.9 and 15.1 seconds; the prices must still
    // be waiting after both.
    await vi.advanceTimersByTimeAsync(14_900);
    expect(ended).toEqual([]);
    await vi.advanceTimersByTimeAsync(200);
    expect(ended).toEqual([expect.stringMatching(/^version: No hay respuesta/)]);
    // 14,900 + 200 + 45,000 = 60,100 ms, just past the 60,000 that `limitOf` grants a submission.
    await vi.advanceTimersByTimeAsync(45_000);
    expect(ended[1]).toMatch(/^prices: No hay respuesta/);
  } finally {
    // In `finally`, or a failed expectation would leave the fake clock running.
    vi.useRealTimers();
  }
});
