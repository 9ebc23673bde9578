import { measureText } from '@/lib/documents/backups/measure-text';
import type { InventoryLot } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';

/** Each lot under its measure; those that would read the same also say their number and place. */
export function lotChoices(lots: readonly InventoryLot[]): { value: string; label: string }[] {
  const count = new Map<string, number>();
  for (const lot of lots) count.set(measureOf(lot), (count.get(measureOf(lot)) ?? 0) + 1);
  return lots.map((lot) => {
    const measure = measureOf(lot);
    const isAlone = count.get(measure) === 1;
    return {
      value: lot.id,
      label: isAlone ? measure : `${numberOf(lot)} · ${lot.location || uiText('Sin ubicación')}`,
    };
  });
}

function measureOf({ kind, quantity, lengthCm, widthCm, heightCm }: InventoryLot): string {
  if (kind === 'units') return `${quantity}${uiText(' pieza(s)')}`;
  return lengthCm ? `${lengthCm} cm` : `${widthCm} × ${heightCm} cm`;
}

const numberOf = (lot: InventoryLot): string => (lot.kind === 'units' ? measureOf(lot) : measureText(lot));
