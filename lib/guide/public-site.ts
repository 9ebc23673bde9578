import { getApiBaseUrl } from '@/lib/account/server-address';
import { buildInfo } from '@/lib/platform/build-info';

const setting = (name: 'publicSite' | 'privacyContact'): string | null => {
  const value = buildInfo.extras[name];
  return typeof value === 'string' && value !== '' ? value : null;
};

/** Where the product presents itself, for paths to follow; the account server's address unless the build names another. */
export const publicSite = (): string | null =>
  (setting('publicSite') ?? (getApiBaseUrl() || null))?.replace(/\/$/, '') ?? null;

/** The e-mail address for questions about privacy. */
export const privacyContact = (): string | null => setting('privacyContact');
