/*
 * Walks one device through the life of the welcome mark in a single test, so the expectations rest
 * on the state that earlier calls left in the key-value store.
 */
import { expect, test, vi } from 'vitest';
import { keyValueStore } from '@/lib/platform/key-value';
import {
  ANDROID_WELCOME_KEY,
  completeAndroidWelcome,
  hasCompletedAndroidWelcome,
  requestAndroidWelcome,
  subscribeToAndroidWelcomeRequest,
} from './welcome';

test('the welcome comes once, after a garbled mark, and on request', async () => {
  expect(await hasCompletedAndroidWelcome()).toBe(false);
  await completeAndroidWelcome();
  expect(await hasCompletedAndroidWelcome()).toBe(true);
  const listener = vi.fn();
  const unsubscribe = subscribeToAndroidWelcomeRequest(listener);
  await requestAndroidWelcome();
  unsubscribe();
  await requestAndroidWelcome();
  // The second request came after unsubscribing, so it must not be heard.
  expect(listener).toHaveBeenCalledOnce();
  expect(await hasCompletedAndroidWelcome()).toBe(false);
  await keyValueStore.set(ANDROID_WELCOME_KEY, 'yes');
  expect(await hasCompletedAndroidWelcome()).toBe(false);
});
