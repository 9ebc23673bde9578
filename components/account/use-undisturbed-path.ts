import { usePathname } from 'expo-router';

/** Paths over which neither update nor invitation lies: pages that belong to the web site, a sign-in, a deletion. */
export function useUndisturbedPath(): boolean {
  const path = usePathname();
  return path.startsWith('/comercial') || path.startsWith('/oauth/callback') || path === '/delete-account';
}
