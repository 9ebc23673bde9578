import type { CustomLineV1 } from '@/lib/custom-lines/v1-types';
import { defaultPieceHardware } from '@/lib/engine/current-piece';
import type { HardwareLine } from '@/lib/engine/types';
import { applyHardwarePreferences, hardwareConfigurationKey } from '@/lib/quote/hardware-preferences';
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
  if (state.herrajesEditadosScope === key && state.herrajesEditados.length > 0) return state.herrajesEditados;
  return applyHardwarePreferences(
    defaultPieceHardware(state, settings, earlierLine),
    settings.hardwarePreferences[key],
  );
}
