import type { LaunchUrl } from './types';

/** A test writes the address that its case starts with. */
export const memoryLaunch: { url: string | null } = { url: null };

export const launchUrl = { get: async () => memoryLaunch.url } satisfies LaunchUrl;
