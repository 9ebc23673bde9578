import { randomSource } from '@/lib/platform/random';

/** Six letters and digits, to tell apart what is made within one millisecond. */
export const randomTag = (): string => Array.from(randomSource.bytes(6), (byte) => (byte % 36).toString(36)).join('');
