/*
 * Checks when listeners hear of a session change and what failing or damaged storage gives,
 * against a secure store in memory.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { memorySecureStore } from '@/lib/platform/secure-store/index.memory';
import { getUserInfo, removeSessionToken, setSessionToken, subscribeToSessionChanges } from './session-store';

beforeEach(memorySecureStore.reset);

test('a change of the session is told once it is stored, and only then', async () => {
  // Reads the store at the moment of the call, so an announcement made before the token was stored
  // would show up as a wrong value.
  const listener = vi.fn(() => void seen.push(memorySecureStore.values.get('app_session_token')));
  const seen: (string | undefined)[] = [];
  const unsubscribe = subscribeToSessionChanges(listener);
  await setSessionToken('one');
  await removeSessionToken();
  memorySecureStore.refuse(() => true);
  await expect(setSessionToken('two')).rejects.toThrow();
  // Unlike setSessionToken this doesn't reject: the failure is logged, and the listener isn't
  // called.
  await removeSessionToken();
  expect(seen).toEqual(['one', undefined]);
  unsubscribe();
});

test('a damaged user reads as none', async () => {
  memorySecureStore.values.set('varnu-runtime-user-info', '{"id":');
  expect(await getUserInfo()).toBeNull();
});
