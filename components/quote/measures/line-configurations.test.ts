/*
 * Checks which configuration the measures step opens with, for new, measured and stored pieces. An
 * undefined result matters as much as a key: it means that the user is asked instead of being
 * given other leaves.
 */
import { expect, test } from 'vitest';
import { startingConfiguration } from './line-configurations';

/**
 * With ancho at 0 its hojas of 2 do not count as chosen, so the first configuration is taken.
 */
const NEW = { activePieceId: null, ancho: 0, customVariantId: null, hojas: 2 };
/**
 * Its four leaves match none of the configurations below, which is what makes the undefined cases
 * work.
 */
const MEASURED = { ...NEW, ancho: 150, hojas: 4 };

// With another one, a saved piece of four leaves would be opened again with two, without a word.
test.each([
  ['a new piece', NEW, '2'],
  ['a measured piece', { ...MEASURED, customVariantId: '3' }, '3'],
  ['a measured piece whose own is gone', { ...MEASURED, customVariantId: '4' }, undefined],
  ['a measured piece of an earlier line', { ...MEASURED, hojas: 3 }, '3'],
  ['a measured piece of an earlier line that lost its leaf count', MEASURED, undefined],
])('%s opens with the configuration that it has', (_case, piece, key) => {
  const configurations = [2, 3].map((leaves) => ({ key: `${leaves}`, leaves, variantId: null, label: '' }));
  expect(startingConfiguration(configurations, piece)?.key).toBe(key);
});

test('a new piece that was measured for another line opens with the first variant, a stored one asks', () => {
  // A variantId that is not null keeps hojas from being read as a key while activePieceId is null.
  // Once the piece is stored, held becomes '4', which no key equals.
  const configurations = [{ key: 'sliding', leaves: 2, variantId: 'sliding', label: '' }];
  expect(startingConfiguration(configurations, MEASURED)?.key).toBe('sliding');
  expect(startingConfiguration(configurations, { ...MEASURED, activePieceId: '1' })).toBeUndefined();
});
