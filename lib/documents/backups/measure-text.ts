import type { InventoryLot, InventoryMovement } from '@/lib/inventory/types';

/** "3 × 244 × 183 cm" of sheets, "5 × 610 cm" of bars, "12 pieza(s)" of the rest. */
export function measureText({
  quantity,
  widthCm,
  heightCm,
  lengthCm,
}: Pick<InventoryLot | InventoryMovement, 'quantity' | 'widthCm' | 'heightCm' | 'lengthCm'>): string {
  if (widthCm && heightCm) return `${quantity} × ${widthCm} × ${heightCm} cm`;
  return lengthCm ? `${quantity} × ${lengthCm} cm` : `${quantity} pieza(s)`;
}
