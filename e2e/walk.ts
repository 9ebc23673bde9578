/*
 * Gives each test a server of its own and puts it between the app and the network. Requests to the
 * account API and to Google's sign-in page are caught for the whole browser context, so all tabs
 * of a test meet the same server, and a test steers the answers through its state. The rest of
 * Playwright is passed on, with this test function in place of its own.
 */
import { test as base, type Route } from '@playwright/test';
import settings from './build-settings.json' with { type: 'json' };
import { createTestServer, type TestServer } from './server/test-server';

export * from '@playwright/test';

/** A walk whose app finds the account server: one of its own, which knows what `server.state` says. */
export const test = base.extend<{ server: TestServer }>({
  server: [
    async ({ context }, use) => {
      const server = createTestServer();
      // Both routes are set before the test runs, or the app's first request could go out to the
      // network.
      await context.route(`${settings.apiBaseUrl}/**`, (route) => answer(route, server));
      await context.route('https://accounts.google.com/**', (route) => chooseGoogleAccount(route, server));
      await use(server);
    },
    { auto: true },
  ],
});

async function answer(route: Route, server: TestServer) {
  const asked = route.request();
  const headers = await asked.allHeaders();
  // Browsers refuse a wildcard for requests with credentials, so the caller's own origin is sent
  // back.
  const crossOrigin = {
    'Access-Control-Allow-Origin': headers.origin ?? '',
    'Access-Control-Allow-Credentials': 'true',
    'Access-Control-Allow-Headers': 'authorization, content-type',
  };
  if (asked.method() === 'OPTIONS') return route.fulfill({ status: 204, headers: crossOrigin });
  const request = new Request(asked.url(), { method: asked.method(), headers, body: asked.postData() });
  const response = await server.answer(request).catch(() => null);
  // An error thrown in the server reaches the app as a broken connection, not as a status.
  if (!response) return route.abort();
  const body = Buffer.from(await response.arrayBuffer());
  // The cross-origin headers come last and win over any of the same name from the server.
  const answered = { ...Object.fromEntries(response.headers), ...crossOrigin };
  return route.fulfill({ status: response.status, headers: answered, body });
}

/** Google's page, as the app needs it: a link for each account, which leads back with its token, and one without. */
function chooseGoogleAccount(route: Route, server: TestServer) {
  const asked = new URL(route.request().url()).searchParams;
  const link = (name: string | null, said: Record<string, string>) => {
    // The state goes back as it came, so that the answer can be matched with its request.
    const answered = new URLSearchParams({ state: asked.get('state') ?? '', ...said });
    return `<p><a href="${asked.get('redirect_uri')}#${answered}">${name}</a></p>`;
  };
  const links = [
    ...Object.entries(server.state.googleAccounts).map(([idToken, { name }]) => link(name, { id_token: idToken })),
    link('Cancel', { error: 'access_denied' }),
  ];
  return route.fulfill({ contentType: 'text/html', body: links.join('') });
}
