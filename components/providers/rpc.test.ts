import superjson from 'superjson';
import { afterEach, expect, test, vi } from 'vitest';
import { buildInfo } from '@/lib/platform/build-info';
import { createRpcClient } from './rpc';

const version = { product: 'erp', channel: 'play', versionCode: 7 } as const;

afterEach(() => vi.unstubAllGlobals());

test('a build without a server address sends nothing, not even to its own page', async () => {
  const fetch = vi.fn();
  vi.stubGlobal('fetch', fetch);
  buildInfo.extras = {};
  await expect(createRpcClient().release.minimumVersion.query(version)).rejects.toThrow('servidor configurado');
  expect(fetch).not.toHaveBeenCalled();
});

test('calls made together travel in one request, with cookies, and their dates come back as dates', async () => {
  const acceptedAt = new Date('2026-09-17T10:00:00Z');
  const answers = [{ participation: 'accepted', acceptedAt }, null];
  const fetch = vi.fn(async () =>
    Response.json(answers.map((answer) => ({ result: { data: superjson.serialize(answer) } }))),
  );
  vi.stubGlobal('fetch', fetch);
  buildInfo.extras = { apiBaseUrl: 'https://server.example' };

  const client = createRpcClient();
  const decision = { participation: 'accepted', stateCode: 'MX-JAL', noticeVersion: '1' } as const;
  const [decided] = await Promise.all([
    client.costReferences.nativeDecide.mutate({ participantId: 'erp-1', decision }),
    client.costReferences.nativeSubmit.mutate({ participantId: 'erp-1', contributions: [] }),
  ]);

  expect(decided.acceptedAt).toEqual(acceptedAt);
  expect(fetch).toHaveBeenCalledOnce();
  expect(fetch).toHaveBeenCalledWith(
    expect.stringMatching(/^https:\/\/server\.example\/api\/trpc\/costReferences\.nativeDecide,/),
    expect.objectContaining({ credentials: 'include' }),
  );
});
