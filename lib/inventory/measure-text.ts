import type { InventoryLot, InventoryMovement } from './types';

type Sized = Pick<InventoryLot, 'widthCm' | 'heightCm' | 'lengthCm'>;

/** "244 × 183 cm" of a sheet, "610 cm" of a bar; empty for what has no size. */
export function sizeText({ widthCm, heightCm, lengthCm }: Sized): string {
  if (widthCm && heightCm) return `${widthCm} × ${heightCm} cm`;
  return lengthCm ? `${lengthCm} cm` : '';
}

/** "3 × 244 × 183 cm" of sheets, "5 × 610 cm" of bars, "12 pieza(s)" of the rest. */
export function measureText({
  type,
  quantity,
  ...size
}: Sized & Pick<InventoryLot, 'quantity'> & Partial<Pick<InventoryMovement, 'type'>>): string {
  const each = sizeText(size);
  if (each) return `${quantity} × ${each}`;
  // What is cut away of a sheet has no sides, only an area.
  return type === 'waste' ? `${quantity} cm²` : `${quantity} pieza(s)`;
}
