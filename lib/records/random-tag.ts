import { randomSource } from '@/lib/platform/random';

/** Letters and digits by chance. Six are enough to tell apart what is made within one millisecond. */
export const randomTag = (length = 6): string =>
  Array.from(randomSource.bytes(length), (byte) => (byte % 36).toString(36)).join('');
