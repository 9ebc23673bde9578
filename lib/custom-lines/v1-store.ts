import type { CustomLineV1 } from './v1-types';

/** The lines that the line builder did not make, in their earlier form. */
export async function loadCustomLines(): Promise<CustomLineV1[]> {
  return [];
}
