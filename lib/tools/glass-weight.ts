import { calcPesoVidrio } from '@/lib/engine/glass/glass-weight';
import { readNumber } from '@/lib/records/read-number';
import { readQuantity } from '@/lib/records/read-quantity';
import { roundTo } from '@/lib/records/rounding';

export interface TypedGlass {
  /** Centimetres as text; empty without a length. */
  base: string;
  altura: string;
  /** Millimetres as typed. */
  thickness: string;
  quantity: string;
}

/** Weights in kilograms, areas in square metres. */
export function weighGlass({ base, altura, thickness, quantity }: TypedGlass) {
  const baseCm = readNumber(base);
  const heightCm = readNumber(altura);
  // Laminated glass of "6,38" mm isn't as light as 6 mm.
  const thicknessMm = readNumber(thickness.replace(',', '.'));
  const panes = readQuantity(quantity);
  const complete = baseCm > 0 && heightCm > 0 && thicknessMm > 0;
  const paneWeight = complete ? calcPesoVidrio(baseCm, heightCm, thicknessMm) : 0;
  const paneArea = roundTo((baseCm / 100) * (heightCm / 100), 4);
  return {
    baseCm,
    heightCm,
    thicknessMm,
    panes,
    paneWeight,
    paneArea,
    // Of the rounded weight, as the user would multiply it.
    totalWeight: roundTo(paneWeight * panes, 2),
    totalArea: paneArea * panes,
  };
}
