import { keyValueStore } from '@/lib/platform/key-value';
import { createSignal } from '@/lib/records/signal';

/** Holds "done" once the welcome was closed on this device. */
export const ANDROID_WELCOME_KEY = '@tolvarinesca_erp_android_welcome_v1';

const DONE = 'done';

const requests = createSignal();

/** A mark that can't be read counts as missing: greeting twice is better than never. */
export const hasCompletedAndroidWelcome = (): Promise<boolean> =>
  keyValueStore.get(ANDROID_WELCOME_KEY).then(
    (mark) => mark === DONE,
    () => false,
  );

/** Where this can't be stored, the next start greets again. */
export const completeAndroidWelcome = (): Promise<void> =>
  keyValueStore.set(ANDROID_WELCOME_KEY, DONE).catch(() => undefined);

/** Shows the welcome of the first start once more. */
export async function requestAndroidWelcome(): Promise<void> {
  await keyValueStore.remove(ANDROID_WELCOME_KEY).catch(() => undefined);
  requests.emit();
}

export const subscribeToAndroidWelcomeRequest = requests.subscribe;
