import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { useState, type PropsWithChildren } from 'react';
import { createRpcClient, rpc } from './rpc';

/** Without a connection a call fails, as it does on the phone. A browser would hold it back and send it much later. */
const networkMode = 'always';

const createQueryCache = () =>
  new QueryClient({
    defaultOptions: { queries: { refetchOnWindowFocus: false, retry: 1, networkMode }, mutations: { networkMode } },
  });

/** One client and one cache for the app's whole life; procedures and other queries share the cache. */
export function ServerProvider({ children }: PropsWithChildren) {
  const [queryCache] = useState(createQueryCache);
  const [client] = useState(createRpcClient);
  return (
    <rpc.Provider client={client} queryClient={queryCache}>
      <QueryClientProvider client={queryCache}>{children}</QueryClientProvider>
    </rpc.Provider>
  );
}
