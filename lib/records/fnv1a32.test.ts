/*
 * Pins hashes in their stored form, seven base-36 digits padded with zeros.
 */
import { expect, test } from 'vitest';
import { fnv1a32 } from './fnv1a32';

test.each([
  ['', '0ztntfp'],
  ['abc', '07aigaz'],
  ['ñ', '0w750ik'],
])('"%s" hashes to %s, as in records already stored', (text, hash) => {
  expect(fnv1a32(text).toString(36).padStart(7, '0')).toBe(hash);
});
