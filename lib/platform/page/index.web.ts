import type { Page } from './types';

export const page = {
  address: () => new URL(window.location.href),
  goTo: (address) => window.location.assign(address),
  // The router keeps its own state in the entry.
  replaceAddress: (address) => window.history.replaceState(window.history.state, '', address),
} satisfies Page;
