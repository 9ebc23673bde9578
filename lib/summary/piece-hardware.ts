import type { HardwareLine } from '@/lib/engine/types';
import { applyHardwarePreferences, rememberedHardware } from '@/lib/quote/edited-hardware';
import { hardwareConfigurationKey, takesSameHardware } from '@/lib/quote/hardware-configuration';
import type { QuoteState } from '@/lib/quote/types';
import { TYPED_HARDWARE_FIELDS } from '@/lib/settings/remembered-hardware';
import type { AppSettings } from '@/lib/settings/types';
import { isAsSold } from './kept-price';

/**
 * The hardware of one unit: as calculated now, with what was typed for this piece as it is now configured, or else with what
 * the user last typed for such a piece. One that is only looked at after it was sold keeps its items and their numbers.
 */
export function hardwareOfPiece(
  state: QuoteState,
  calculated: HardwareLine[],
  { hardwarePreferences }: Pick<AppSettings, 'hardwarePreferences'>,
): HardwareLine[] {
  const key = hardwareConfigurationKey(state);
  const remembered = rememberedHardware(hardwarePreferences, key);
  const { herrajesEditados, herrajesEditadosScope: madeFor } = state;
  if (madeFor === null || !takesSameHardware(madeFor, key)) return applyHardwarePreferences(calculated, remembered);
  // A list of an earlier version doesn't say what was typed. Where nothing is remembered for such a piece, nothing was.
  const typed = remembered ? [...TYPED_HARDWARE_FIELDS] : [];
  const own = herrajesEditados.map((line) => ({ typed, ...line }));
  if (isAsSold(state)) return atPricesOfToday(own, calculated);
  // A piece has none either if it was made while its line was being read.
  return applyHardwarePreferences(calculated, own.length > 0 ? own : remembered);
}

function atPricesOfToday(sold: HardwareLine[], calculated: HardwareLine[]): HardwareLine[] {
  const priced = applyHardwarePreferences(
    sold,
    calculated.map((line) => ({ ...line, typed: ['precio'] })),
  );
  return sold.map((line, index) =>
    line.typed?.includes('precio') ? line : { ...line, precio: priced[index]?.precio ?? line.precio },
  );
}
