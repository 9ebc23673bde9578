import type { CustomLineV1 } from '@/lib/custom-lines/v1/types';
import { defaultPieceHardware } from '@/lib/engine/current-piece';
import type { HardwareLine } from '@/lib/engine/types';
import {
  applyHardwarePreferences,
  hardwareConfigurationKey,
  takesSameHardware,
} from '@/lib/quote/hardware-preferences';
import type { QuoteState } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';

/**
 * The hardware of one unit: the list that the piece carries, when it was made for the piece as it is now configured, or
 * else the calculated one as the user last changed it for such a piece.
 */
export function hardwareOfPiece(
  state: QuoteState,
  settings: AppSettings,
  earlierLine: CustomLineV1 | null,
): HardwareLine[] {
  const key = hardwareConfigurationKey(state);
  const { herrajesEditados: carried, herrajesEditadosScope: madeFor } = state;
  if (madeFor !== null && takesSameHardware(madeFor, key) && carried.length > 0) return carried;
  return applyHardwarePreferences(
    defaultPieceHardware(state, settings, earlierLine),
    settings.hardwarePreferences[key],
  );
}
