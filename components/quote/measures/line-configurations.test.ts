import { expect, test } from 'vitest';
import { startingConfiguration } from './line-configurations';

const NEW = { activePieceId: null, customVariantId: null, hojas: 2 };
const STORED = { ...NEW, activePieceId: '1', hojas: 4 };

// With another one, a saved piece of four leaves would be opened again with two, without a word.
test.each([
  ['a new piece', NEW, '2'],
  ['the chosen one of a new piece', { ...NEW, customVariantId: '3' }, '3'],
  [
    'a new piece that the end of the app cut short, and whose own is gone since',
    { ...NEW, customVariantId: '4' },
    undefined,
  ],
  ['a stored piece', { ...STORED, customVariantId: '3' }, '3'],
  ['a stored piece whose own is gone', { ...STORED, customVariantId: '4' }, undefined],
  ['a stored piece of an earlier line', { ...STORED, hojas: 3 }, '3'],
  ['a stored piece of an earlier line that lost its leaf count', STORED, undefined],
])('%s opens with the configuration that it has', (_case, piece, key) => {
  const configurations = [2, 3].map((leaves) => ({ key: `${leaves}`, leaves, variantId: null, label: '' }));
  expect(startingConfiguration(configurations, piece)?.key).toBe(key);
});
