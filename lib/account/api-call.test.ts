/*
 * Pins down where a request goes and what its answer counts as: content, a refusal or silence. A
 * refusal becomes an `ApiHttpError` with its status, while a missing or unreadable answer becomes
 * a plain error. The callers above `apiCall` depend on that difference, because only a refusal may
 * mean that the session has ended.
 */
import { expect, test } from 'vitest';
import { startTestServer } from '@/e2e/server/unit-tests';
import { buildInfo } from '@/lib/platform/build-info';
import { memoryPage } from '@/lib/platform/page/index.memory';
import { establishSession, getMe, signInWithGoogleIdToken } from './account-calls';
import { apiCall, ApiHttpError } from './api-call';
import { getApiBaseUrl } from './server-address';
import { getSessionToken } from './session-store';

test.each([
  ['https://server.example/', 'api/auth/me'],
  ['https://server.example', '/api/auth/me'],
])('%s and %s are joined with one stroke', async (apiBaseUrl, endpoint) => {
  const server = startTestServer();
  buildInfo.extras = { apiBaseUrl };
  // Only the address matters here, so a failing call is ignored.
  await apiCall(endpoint).catch(() => undefined);
  expect(server.requests.map(({ url }) => url)).toEqual(['https://server.example/api/auth/me']);
});

test('a preview finds the server beside its page', () => {
  buildInfo.extras = { apiBaseUrl: 'https://server.example' };
  // The first label's 8081 becomes 3000, and the page's port and path are dropped. The page's
  // address wins over the configured one until it is null.
  memoryPage.address = 'https://8081-abc.preview.example:8443/account';
  expect(getApiBaseUrl()).toBe('https://3000-abc.preview.example');
  memoryPage.address = null;
  expect(getApiBaseUrl()).toBe('https://server.example');
});

// An empty body gives an empty object only when its type isn't JSON; other text is parsed whatever
// its type says.
test.each([
  ['an empty body', new Response(''), {}],
  ['JSON under another name', new Response('{"a":1}'), { a: 1 }],
])('%s is an answer', async (_, response, value) => {
  startTestServer().respond('/api/thing', () => response);
  expect(await apiCall('/api/thing')).toEqual(value);
});

// The status is 200, so the failure comes from parsing the body and carries no status.
test('a page that a network sends for the server is no answer', async () => {
  startTestServer().respond('/api/thing', () => new Response('<html>Hotel</html>'));
  const error = await apiCall('/api/thing').catch((reason: unknown) => reason);
  expect(error).toMatchObject({ message: expect.stringContaining('No hay respuesta') });
  expect(error).not.toBeInstanceOf(ApiHttpError);
});

// The rows follow the order of choice: a non-empty `error`, then a non-empty `message`, then the
// raw text unless it begins like a page, and last the status text.
test.each([
  ['{"error":"Cuenta cerrada","message":"closed"}', 'Cuenta cerrada'],
  ['{"error":"","message":"closed"}', 'closed'],
  ['Bad gateway', 'Bad gateway'],
  ['\r\n<html><h1>502</h1>', 'No hay respuesta del servidor. Revisa tu conexión e inténtalo de nuevo.'],
  ['', 'API call failed: Conflict'],
])('the refusal %j says "%s"', async (body, message) => {
  startTestServer().respond('/api/thing', () => new Response(body, { status: 409, statusText: 'Conflict' }));
  await expect(apiCall('/api/thing')).rejects.toEqual(new ApiHttpError(message, 409));
});

test('an ended session is no user; a server that fails or is out of reach is an error', async () => {
  const server = startTestServer();
  expect(await getMe()).toBeNull();
  server.respond('/api/auth/me', () => new Response('', { status: 500 }));
  await expect(getMe()).rejects.toBeInstanceOf(ApiHttpError);
  server.respond('/api/auth', () => Promise.reject(new TypeError('no network')));
  server.usual('/api/auth/me');
  await expect(getMe()).rejects.toThrow('No hay respuesta');
  // Unlike `getMe`, this call turns silence into false and doesn't throw.
  expect(await establishSession('token')).toBe(false);
});

test('a Google sign-in without a user is none', async () => {
  // A token alone isn't enough: the exchange fails unless the answer holds both token and user, so
  // nothing gets stored.
  startTestServer().respond('/google/session', () => Response.json({ app_session_id: 'token' }));
  await expect(signInWithGoogleIdToken('google-ana')).rejects.toThrow('Google no devolvió una sesión');
  expect(await getSessionToken()).toBeNull();
});
