import type { Picture, Pictures } from './types';

/** A test writes what the user photographs or chooses next; an empty list cancels. */
export const memoryPictures: { next: Picture[]; cameraAllowed: boolean } = { next: [], cameraAllowed: true };

export const pictures = {
  askForCamera: async () => memoryPictures.cameraAllowed,
  take: async () => memoryPictures.next[0] ?? null,
  takeLost: async () => null,
  pick: async () => memoryPictures.next,
  shrink: async (uri, { longestSide }) => ({ uri, width: longestSide, height: longestSide }),
} satisfies Pictures;
