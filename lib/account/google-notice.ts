import { keyValueStore } from '@/lib/platform/key-value';

const GOOGLE_ACCOUNT_MIGRATION_KEY = '@tolvarinesca_google_account_notice_2026_09';

/** A new version invites everybody once more. */
const GOOGLE_ACCOUNT_NOTICE_VERSION = '2026-09-google-account-v1';

/** Whether the invitation to sign in with Google is still to be shown; when in doubt it is. */
export const isGoogleNoticeDue = (): Promise<boolean> =>
  keyValueStore.get(GOOGLE_ACCOUNT_MIGRATION_KEY).then(
    (closed) => closed !== GOOGLE_ACCOUNT_NOTICE_VERSION,
    () => true,
  );

/** Where this can't be stored, the next start invites again. */
export const rememberGoogleNotice = (): Promise<void> =>
  keyValueStore.set(GOOGLE_ACCOUNT_MIGRATION_KEY, GOOGLE_ACCOUNT_NOTICE_VERSION).catch(() => undefined);
