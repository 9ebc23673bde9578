import { buildInfo } from '@/lib/platform/build-info';
import { readText } from '@/lib/records/stored-values';

/** How this build reaches the server: settings that were fixed when it was made. */
export interface ApiServerConfig {
  /** Address of a web portal through which users sign in; empty when there is none. */
  portal: string;
  /** Names this app to the portal. */
  appId: string;
  /** Origin of the server; null when the build names none. */
  apiBaseUrl: string | null;
  /** Addresses that begin with it and ":" open the app. */
  deepLinkScheme: string;
}

export function getApiServerConfig(): ApiServerConfig {
  const { portal, appId, apiBaseUrl } = buildInfo.extras;
  return {
    portal: readText(portal),
    appId: readText(appId),
    apiBaseUrl: typeof apiBaseUrl === 'string' ? apiBaseUrl : null,
    deepLinkScheme: buildInfo.scheme ?? '',
  };
}
