import { buildInfo } from '@/lib/platform/build-info';

/** Origin of the server, as "https://example.com"; null when the build names none. */
export function getApiBaseUrl(): string | null {
  const address = buildInfo.extras.apiBaseUrl;
  return typeof address === 'string' && address !== '' ? address : null;
}
