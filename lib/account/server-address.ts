import { page } from '@/lib/platform/page';
import { getApiServerConfig } from './server-config';

/**
 * Origin of the server, as "https://example.com"; empty when the server also serves the page, null when the build names
 * none.
 */
export function getApiBaseUrl(): string | null {
  const { apiBaseUrl } = getApiServerConfig();
  return apiBaseUrl === null ? null : (previewServer() ?? apiBaseUrl);
}

/** Whether there is anybody to ask. A build without a server invites nobody to what only a server can do. */
export const hasServer = (): boolean => getApiBaseUrl() !== null;

/** Previews give each port a host name of its own, which begins with the port: the page has 8081, the server 3000. */
function previewServer(): string | null {
  const address = page.address();
  return address?.hostname.startsWith('8081-')
    ? `${address.protocol}//${address.hostname.replace('8081-', '3000-')}`
    : null;
}
