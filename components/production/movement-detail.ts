import { sizeText } from '@/lib/inventory/measure-text';
import type { InventoryMovement } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';

/** How much of a material moved, and why: "3 × 610 cm · Corte dañado". */
export const movementDetail = (movement: InventoryMovement): string => `${measureOf(movement)} · ${movement.note}`;

function measureOf(movement: InventoryMovement): string {
  const { type, quantity } = movement;
  const size = sizeText(movement);
  if (size) return quantity > 1 ? `${quantity} × ${size}` : size;
  // What is cut away of a sheet has no sides, only an area.
  return type === 'waste' ? `${quantity} cm²` : `${quantity}${uiText(' pieza(s)')}`;
}
