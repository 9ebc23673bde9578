import { httpBatchLink, splitLink } from '@trpc/client';
import { createTRPCReact, type CreateTRPCReact } from '@trpc/react-query';
import superjson from 'superjson';
import { bearer, explanationIn } from '@/lib/account/api-call';
import { askServer, NO_ANSWER, parseAnswer } from '@/lib/account/ask-server';
import type { ServerProcedures } from '@/lib/account/server-procedures';
import { getSessionToken } from '@/lib/account/session-store';
import { isRecord } from '@/lib/records/is-record';

/** The server's procedures as hooks. */
export const rpc: CreateTRPCReact<ServerProcedures, unknown> = createTRPCReact<ServerProcedures>();

export function createRpcClient() {
  return rpc.createClient({
    links: [
      splitLink({
        // The consent notice promises that prices travel apart from the account: no token, no cookies.
        condition: ({ path }) => path.startsWith('costReferences.'),
        true: batchingLink({ anonymous: true }),
        false: batchingLink({ anonymous: false }),
      }),
    ],
  });
}

/** Calls made together travel in one request. */
function batchingLink({ anonymous }: { anonymous: boolean }) {
  return httpBatchLink<ServerProcedures>({
    url: '/api/trpc',
    transformer: superjson,
    headers: async () => (anonymous ? {} : bearer(await getSessionToken())),
    fetch: async (address, request) => {
      const path = String(address);
      const answer = await askServer(path, { ...(request as RequestInit), anonymous, limitMs: limitOf(path) });
      return { ...answer, json: async () => procedureAnswer(answer.text) };
    },
  });
}

/** All the prices of a workshop may take a weak connection a minute; nobody waits for them. */
const limitOf = (path: string) => (path.includes('costReferences.nativeSubmit') ? 60_000 : undefined);

/** What stands before the procedures refuses in the manner of the other paths, which the client can't read. */
function procedureAnswer(text: string): unknown {
  const answer = parseAnswer(text);
  if (Array.isArray(answer) || (isRecord(answer) && isRecord(answer.error))) return answer;
  throw new Error(explanationIn(answer) ?? NO_ANSWER);
}
