import type { Page } from './types';

/** A test that plays a browser writes the page's address; null is a device. */
export const memoryPage: { address: string | null } = { address: null };

const write = (address: string) => {
  if (memoryPage.address !== null) memoryPage.address = new URL(address, memoryPage.address).href;
};

export const page = {
  address: () => (memoryPage.address === null ? null : new URL(memoryPage.address)),
  goTo: write,
  replaceAddress: write,
} satisfies Page;
