import { buildInfo } from '@/lib/platform/build-info';
import type { BuildDistribution } from './types';

/** A build that names no channel, or one unknown here, keeps to what the store allows. */
export function getBuildDistribution(): BuildDistribution {
  const channel = buildInfo.extras.buildDistribution;
  return channel === 'direct' || channel === 'training' ? channel : 'play';
}

export const isGooglePlayDistribution = (): boolean => getBuildDistribution() === 'play';
