import type { LaunchUrl } from './types';

// Read at once: the router changes the address while the user moves on.
const { href, pathname, search, hash } = window.location;

export const launchUrl = {
  get: async () => (pathname === '/' && !search && !hash ? null : href),
} satisfies LaunchUrl;
