import { onTestFinished, vi } from 'vitest';
import { buildInfo } from '@/lib/platform/build-info/index.memory';
import { memorySecureStore } from '@/lib/platform/secure-store/index.memory';
import settings from '../build-settings.json';
import { createTestServer } from './test-server';

/** For one test: a server of its own in the place of `fetch`, a build that knows its address, nobody signed in. */
export function startTestServer() {
  const server = createTestServer();
  memorySecureStore.reset();
  buildInfo.extras = settings;
  vi.stubGlobal('fetch', (address: string, request: RequestInit) => server.answer(new Request(address, request)));
  onTestFinished(() => {
    vi.unstubAllGlobals();
    buildInfo.extras = {};
  });
  return server;
}
