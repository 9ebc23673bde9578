import type { HardwareLine } from '@/lib/engine/types';
import { applyHardwarePreferences, partnersOf, rememberedHardware } from '@/lib/quote/edited-hardware';
import { hardwareConfigurationKey, takesSameHardware } from '@/lib/quote/hardware-configuration';
import type { QuoteState } from '@/lib/quote/types';
import { typedInOlderLine } from '@/lib/settings/remembered-hardware';
import type { AppSettings, HardwarePreference } from '@/lib/settings/types';
import { isAsSold } from './kept-price';

/**
 * The hardware of one unit. That of today is as calculated now, with what was typed for this piece as it is now configured,
 * or else with what the user last typed for such a piece. The piece has it, too, but for one that is only looked at after it
 * was sold: that keeps its items and their numbers.
 */
export function hardwareOfPiece(
  state: QuoteState,
  calculated: HardwareLine[],
  { hardwarePreferences }: Pick<AppSettings, 'hardwarePreferences'>,
): Record<'pieceHardware' | 'hardwareOfToday', HardwareLine[]> {
  const key = hardwareConfigurationKey(state);
  const remembered = rememberedHardware(hardwarePreferences, key);
  const { herrajesEditados, herrajesEditadosScope: madeFor } = state;
  const isOwn = madeFor !== null && takesSameHardware(madeFor, key);
  const own = isOwn ? sayingWhatWasTyped(herrajesEditados, remembered) : [];
  // A piece has none either if it was made while its line was being read.
  const hardwareOfToday = applyHardwarePreferences(calculated, own.length > 0 ? own : remembered);
  const isKept = isOwn && isAsSold(state);
  return { pieceHardware: isKept ? atPricesOfToday(own, calculated) : hardwareOfToday, hardwareOfToday };
}

/**
 * A list of an earlier version doesn't say it. Where nothing is remembered for such a piece, nothing was typed; else all was,
 * but for the prices that aren't typed there.
 */
function sayingWhatWasTyped(own: HardwareLine[], remembered: HardwarePreference[] | undefined) {
  const partners = partnersOf(own, remembered ?? []);
  return own.map((line, index) => {
    const older = remembered ? typedInOlderLine(partners[index]?.typed?.includes('precio') === true) : [];
    return { ...line, typed: line.typed ?? older };
  });
}

function atPricesOfToday(sold: HardwareLine[], calculated: HardwareLine[]): HardwareLine[] {
  const today = partnersOf(sold, calculated);
  return sold.map((line, index) => {
    const { precio } = (!line.typed?.includes('precio') && today[index]) || line;
    return { ...line, precio };
  });
}
