/*
 * Gives a device's answers: no address to read, and writes without effect.
 */
import type { Page } from './types';

export const page = {
  address: (): URL | null => null,
  goTo(_address: string) {},
  replaceAddress(_address: string) {},
} satisfies Page;
