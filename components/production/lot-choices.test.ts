/*
 * Checks the labels of `lotChoices` for lots that share a measure and lots that don't.
 */
import { expect, test } from 'vitest';
import { CLEAR_GLASS, RAIL, stockOf } from '@/lib/inventory/inventory-fixture';
import { lotChoices } from './lot-choices';

// The rack and the yard both measure 610 cm, so both get number and place; the remnant and the
// sheet stand alone and keep the bare measure.
test('lots that would read the same say how many they are and where they lie', () => {
  const { lots } = stockOf(
    { id: 'rack', materialId: RAIL, quantity: 5, location: 'Rack A' },
    { id: 'rest', materialId: RAIL, kind: 'remnant', lengthCm: 204.7 },
    { id: 'yard', materialId: RAIL, location: '' },
    { id: 'sheet', materialId: CLEAR_GLASS, kind: 'sheet', widthCm: 180, heightCm: 260 },
  );
  expect(lotChoices(lots)).toEqual([
    { value: 'rack', label: '5 × 610 cm · Rack A' },
    { value: 'rest', label: '204.7 cm' },
    { value: 'yard', label: '1 × 610 cm · Sin ubicación' },
    { value: 'sheet', label: '180 × 260 cm' },
  ]);
});
