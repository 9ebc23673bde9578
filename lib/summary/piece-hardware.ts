import type { HardwareLine } from '@/lib/engine/types';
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
  if (madeFor !== null && takesSameHardware(madeFor, key) && carried.length > 0) return carried;
  return applyHardwarePreferences(calculated, rememberedHardware(hardwarePreferences, key));
}
