import { buildInfo } from '@/lib/platform/build-info';
import { isRecord } from '@/lib/records/is-record';
import { getBuildDistribution } from './distribution';
import type { BuildDistribution } from './types';

/** The public client ids of the build; whatever isn't one counts as absent. */
export interface GoogleAuthPublicConfig {
  /** The ID tokens are issued for it. */
  webClientId?: string;
  androidPlayClientId?: string;
  androidDirectClientId?: string;
  iosClientId?: string;
}

/** Google ends every client id with it. */
const CLIENT_ID_SUFFIX = '.apps.googleusercontent.com';

export function getGoogleAuthPublicConfig(): GoogleAuthPublicConfig {
  const { googleAuth } = buildInfo.extras;
  const clientId = (name: keyof GoogleAuthPublicConfig) => {
    const id = isRecord(googleAuth) ? googleAuth[name] : undefined;
    return typeof id === 'string' && id.endsWith(CLIENT_ID_SUFFIX) ? id : undefined;
  };
  return {
    webClientId: clientId('webClientId'),
    androidPlayClientId: clientId('androidPlayClientId'),
    androidDirectClientId: clientId('androidDirectClientId'),
    iosClientId: clientId('iosClientId'),
  };
}

/** The store signs its builds with a key of its own, and Google gives each key a client id. */
export function currentGoogleClientId(channel: BuildDistribution = getBuildDistribution()): string | undefined {
  const { androidPlayClientId, androidDirectClientId } = getGoogleAuthPublicConfig();
  return channel === 'play' ? androidPlayClientId : androidDirectClientId;
}

export const canUseGoogleAccount = (channel?: BuildDistribution): boolean =>
  currentGoogleClientId(channel) !== undefined && getGoogleAuthPublicConfig().webClientId !== undefined;
