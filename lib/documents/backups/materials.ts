import type { InventoryItem, InventoryLot, InventoryMovement } from '@/lib/inventory/types';

export const materialName = ({ alias, canonicalName, id }: InventoryItem): string => alias || canonicalName || id;

/** Names materials by their id. One that the catalog has lost keeps its id. */
export function materialNames(items: readonly InventoryItem[]): (materialId: string) => string {
  const names = new Map(items.map((item) => [item.id, materialName(item)]));
  return (materialId) => names.get(materialId) ?? materialId;
}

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
