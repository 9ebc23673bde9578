import type { InventoryLot, InventoryMovement } from '@/lib/inventory/types';

type Measured = Pick<InventoryLot, 'quantity' | 'widthCm' | 'heightCm' | 'lengthCm'> &
  Partial<Pick<InventoryMovement, 'type'>>;

/** "3 × 244 × 183 cm" of sheets, "5 × 610 cm" of bars, "12 pieza(s)" of the rest. */
export function measureText({ type, quantity, widthCm, heightCm, lengthCm }: Measured): string {
  if (widthCm && heightCm) return `${quantity} × ${widthCm} × ${heightCm} cm`;
  if (lengthCm) return `${quantity} × ${lengthCm} cm`;
  // What is cut away of a sheet has no sides, only an area.
  return type === 'waste' ? `${quantity} cm²` : `${quantity} pieza(s)`;
}
