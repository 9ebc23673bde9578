/*
 * Lays a few typed fields over the empty entry of a material, reads the result and compares only
 * the fields that the row names.
 */
import { expect, test } from 'vitest';
import { emptyStockEntry, readStockEntry, type StockEntry } from './stock-entry';
import type { InventoryItem } from './types';

type Tracked = Pick<InventoryItem, 'trackingMode' | 'defaultLengthCm'>;
const bars: Tracked = { trackingMode: 'linear_lots', defaultLengthCm: 600 };
/**
 * With no usual length to fall back on, an empty length is read as 0.
 */
const ownBars: Tracked = { trackingMode: 'linear_lots' };
const pieces: Tracked = { trackingMode: 'units' };
const sheets: Tracked = { trackingMode: 'rectangular_lots' };

// What a comma means depends on the tracking mode: '1,5' bars are 1.5, while '1,000' pieces are
// 1000. A length that isn't a number gives 0, not the usual 600.
test.each<[string, Tracked, Partial<StockEntry>, object]>([
  ['a comma before decimals', bars, { quantity: '1,5', length: ' 95,5 ' }, { quantity: 1.5, lengthCm: 95.5 }],
  ['the usual length of a bar', bars, {}, { kind: 'full_bar', quantity: 1, lengthCm: 600 }],
  ['no bar without any length', ownBars, {}, { lengthCm: 0 }],
  ['no length that isn’t one', bars, { length: 'seis' }, { lengthCm: 0 }],
  ['a thousand pieces', pieces, { quantity: '1,000' }, { kind: 'units', quantity: 1000 }],
  ['no quantity below zero', bars, { quantity: '-2' }, { quantity: 0 }],
  ['no sheet without a height', sheets, { width: '180' }, { widthCm: 180, heightCm: 0 }],
  ['a sheet', sheets, { width: '180', height: '260', location: ' A ' }, { widthCm: 180, heightCm: 260, location: 'A' }],
])('stock is read with %s', (_name, item, typed, expected) => {
  expect(readStockEntry(item, { ...emptyStockEntry(item), ...typed })).toMatchObject(expected);
});
