/*
 * Checks how a movement's size and quantity are put into words, with the note after them.
 */
import { expect, test } from 'vitest';
import type { InventoryMovement } from '@/lib/inventory/types';
import { movementDetail } from './movement-detail';

test.each<[Partial<InventoryMovement>, string]>([
  [{ quantity: 1, lengthCm: 610 }, '610 cm'],
  [{ quantity: 3, lengthCm: 610 }, '3 × 610 cm'],
  [{ quantity: 2, widthCm: 180, heightCm: 260 }, '2 × 180 × 260 cm'],
  [{ quantity: 4 }, '4 pieza(s)'],
  [{ type: 'waste', quantity: 450 }, '450 cm²'],
])('%j reads "%s"', (moved, text) => {
  // The case is spread last, so that it can replace the type, as the waste case does.
  const movement = { type: 'adjustment_out', note: 'Corte dañado', ...moved } as InventoryMovement;
  expect(movementDetail(movement)).toBe(`${text} · Corte dañado`);
});
