import type { RandomSource } from './types';

export const randomSource = {
  uuid: () => crypto.randomUUID(),
  bytes: (count) => crypto.getRandomValues(new Uint8Array(count)),
} satisfies RandomSource;
