import type { HardwareLine } from '@/lib/engine/types';
import { optionsOfPiece } from '@/lib/quote/edit-piece';
import { applyHardwarePreferences, rememberedHardware } from '@/lib/quote/edited-hardware';
import { hardwareConfigurationKey, takesSameHardware } from '@/lib/quote/hardware-configuration';
import type { QuoteState } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';

/**
 * The hardware of one unit: the list that the piece carries, when it was made for the piece as it is now configured, or
 * else the calculated one as the user last changed it for such a piece.
 */
export function hardwareOfPiece(
  state: QuoteState,
  calculated: HardwareLine[],
  { hardwarePreferences }: Pick<AppSettings, 'hardwarePreferences'>,
): HardwareLine[] {
  const key = hardwareConfigurationKey(state);
  const { herrajesEditados: carried, herrajesEditadosScope: madeFor } = state;
  if (madeFor !== null && takesSameHardware(madeFor, key) && (carried.length > 0 || wasCalculatedWithout(state, key))) {
    return carried;
  }
  return applyHardwarePreferences(calculated, rememberedHardware(hardwarePreferences, key));
}

/**
 * Whether the opened piece was made without any hardware, which its line may have got since. An empty list alone doesn't
 * say so: a piece has none either while its line is being read.
 */
function wasCalculatedWithout(state: QuoteState, key: string): boolean {
  const before = state.activePieceBefore;
  if (!before || before.hasSharedCosts || before.cortes.length === 0 || before.herrajes.length > 0) return false;
  return takesSameHardware(hardwareConfigurationKey(optionsOfPiece(before, state)), key);
}
