import type { Sharing } from './types';

/** What a test sees and steers: file addresses and texts that were shared, and whether there is a share sheet. */
export const memorySharing: { shared: string[]; available: boolean; error: Error | null } = {
  shared: [],
  available: true,
  error: null,
};

async function share(content: string) {
  if (memorySharing.error) throw memorySharing.error;
  memorySharing.shared.push(content);
}

export const sharing = {
  isAvailable: async () => memorySharing.available,
  shareFile: share,
  shareText: share,
} satisfies Sharing;
