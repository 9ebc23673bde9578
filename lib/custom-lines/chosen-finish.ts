import type { AluminumFinish } from '@/lib/settings/types';
import type { CustomPieceBundle } from './piece-types';

/** The finish that the profiles of a piece were chosen in, with the colours that it had then. */
export function chosenFinish({ selectedProfileFinishes }: CustomPieceBundle['snapshot']): AluminumFinish | undefined {
  const [finish] = selectedProfileFinishes;
  if (!finish) return undefined;
  const { finishId: id, finishName: name, swatchHex, renderHex } = finish;
  return { id, name, swatchHex, renderHex, active: true, system: false };
}
