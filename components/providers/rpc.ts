import { httpBatchLink } from '@trpc/client';
import { createTRPCReact, type CreateTRPCReact } from '@trpc/react-query';
import superjson from 'superjson';
import { getApiBaseUrl } from '@/lib/account/server-address';
import type { ServerProcedures } from '@/lib/account/server-procedures';

/** The server's procedures as hooks. */
export const rpc: CreateTRPCReact<ServerProcedures, unknown> = createTRPCReact<ServerProcedures>();

export function createRpcClient() {
  const server = getApiBaseUrl();
  return rpc.createClient({
    links: [
      httpBatchLink({
        url: `${server ?? ''}/api/trpc`,
        transformer: superjson,
        fetch: async (address, request) => {
          // A relative address would reach whoever serves the page.
          if (server === null) throw new Error('Esta versión de la app no tiene un servidor configurado.');
          return fetch(address, { ...request, credentials: 'include' });
        },
      }),
    ],
  });
}
