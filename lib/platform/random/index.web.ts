import type { RandomSource } from './types';

const bytes = (count: number) => crypto.getRandomValues(new Uint8Array(count));

/** The browser's own `randomUUID` is missing where the app is served without encryption to another device. */
function uuid(): string {
  const digits = Array.from(bytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
  // The 4 says that the others are random, the a how they are laid out.
  return digits.replace(/(.{8})(.{4}).(.{3}).(.{3})(.{12})/, '$1-$2-4$3-a$4-$5');
}

export const randomSource = { uuid, bytes } satisfies RandomSource;
