/*
 * Turns lots into options for a choice, in the order given, with labels long enough to tell lots
 * of the same measure apart.
 */
import { measureText, sizeText } from '@/lib/inventory/measure-text';
import type { InventoryLot } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { grouped } from '@/lib/records/grouped';

/** Each lot under its measure; those that would read the same also say their number and place. */
export function lotChoices(lots: readonly InventoryLot[]): { value: string; label: string }[] {
  // Groups by the very text that would be shown, so lots count as alike exactly when their short
  // labels match.
  const alike = grouped(lots, measureOf);
  return lots.map((lot) => {
    const measure = measureOf(lot);
    const isAlone = alike.get(measure)?.length === 1;
    return {
      value: lot.id,
      label: isAlone ? measure : `${numberOf(lot)} · ${lot.location || uiText('Sin ubicación')}`,
    };
  });
}

const measureOf = (lot: InventoryLot): string =>
  lot.kind === 'units' ? `${lot.quantity}${uiText(' pieza(s)')}` : sizeText(lot);

/**
 * Units already have their count in the measure, so it isn't put in front again.
 */
const numberOf = (lot: InventoryLot): string => (lot.kind === 'units' ? measureOf(lot) : measureText(lot));
