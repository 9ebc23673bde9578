import { defaultPieceHardware } from '@/lib/engine/current-piece';
import { NO_LINE, type QuotedLines } from '@/lib/engine/quoted-lines';
import type { HardwareLine } from '@/lib/engine/types';
import { applyHardwarePreferences, partnersOf, rememberedHardware } from '@/lib/quote/edited-hardware';
import { hardwareConfigurationKey, takesSameHardware } from '@/lib/quote/hardware-configuration';
import type { QuoteState } from '@/lib/quote/types';
import { typedInOlderLine } from '@/lib/settings/remembered-hardware';
import type { AppSettings, HardwarePreference } from '@/lib/settings/types';

interface PieceHardware {
  /** As the settings foresee it. */
  calculated: HardwareLine[];
  /** The list that was made for this piece, as it is now configured. It says what was typed. */
  own: HardwareLine[];
  /** Its items and their numbers, as a client bought them, at the prices of today. */
  asSold: HardwareLine[];
  /** As calculated now, with what was typed for this piece, or else with what the user last typed for such a piece. */
  ofToday: HardwareLine[];
}

/** The hardware of one unit. */
export function hardwareOfPiece(
  state: QuoteState,
  { settings, lines }: { settings: AppSettings; lines: QuotedLines },
): PieceHardware {
  const { earlierLine } = lines[state.customLineId ?? ''] ?? NO_LINE;
  const calculated = defaultPieceHardware(state, settings, earlierLine);
  const key = hardwareConfigurationKey(state);
  const remembered = rememberedHardware(settings.hardwarePreferences, key);
  const { herrajesEditados, herrajesEditadosScope: madeFor } = state;
  const isOwn = madeFor !== null && takesSameHardware(madeFor, key);
  const own = isOwn ? sayingWhatWasTyped(herrajesEditados, remembered) : [];
  return {
    calculated,
    own,
    asSold: atPricesOfToday(own, calculated),
    // A piece has no list either if it was made while its line was being read.
    ofToday: applyHardwarePreferences(calculated, own.length > 0 ? own : remembered),
  };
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
