import type { InventoryMovement } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';

/** How much of a material moved, and why: "3 × 610 cm · Corte dañado". */
export const movementDetail = (movement: InventoryMovement): string => `${measureOf(movement)} · ${movement.note}`;

function measureOf({ type, quantity, lengthCm, widthCm, heightCm }: InventoryMovement): string {
  const count = quantity > 1 ? `${quantity} × ` : '';
  if (widthCm && heightCm) return `${count}${widthCm} × ${heightCm} cm`;
  if (lengthCm) return `${count}${lengthCm} cm`;
  // What is cut away of a sheet has no sides, only an area.
  return type === 'waste' ? `${quantity} cm²` : `${quantity}${uiText(' pieza(s)')}`;
}
