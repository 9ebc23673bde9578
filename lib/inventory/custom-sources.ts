/*
 * Lists the bar profiles of custom lines as sources that stock can be linked to. Each line is
 * flattened into profiles and each profile into its priced finishes; the source key is made from
 * the ids, so a new line or profile name leaves it unchanged.
 */
import { customBarParameters } from '@/lib/custom-lines/bar-parameters';
import type { CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import type { AppSettings } from '@/lib/settings/types';
import { finishNames } from './catalog';
import { inventorySourceKey } from './source-key';
import type { CustomInventorySourceOption, InventorySource } from './types';

export const UNNAMED_LINE = 'Línea Personalizada sin nombre';

/** The profiles of the workshop's own lines that come in bars, each in each of its finishes. */
export function buildCustomInventorySourceOptions(
  lines: readonly CustomLineDefinitionV2[],
  settings: AppSettings,
): CustomInventorySourceOption[] {
  const finishName = finishNames(settings.aluminumFinishes);
  return lines.flatMap((line) =>
    line.profiles.flatMap((profile) => {
      const bar = customBarParameters(profile);
      // Profiles without bar parameters or with a blank name yield no options, and neither do
      // finishes with a blank id.
      if (!bar || !profile.name.trim()) return [];
      const finishes = (profile.finishPrices ?? []).filter(({ finishId }) => finishId.trim());
      return finishes.map(({ finishId }) => {
        const source: InventorySource = { kind: 'custom_profile', lineId: line.id, profileId: profile.id, finishId };
        return {
          source,
          sourceKey: inventorySourceKey(source),
          lineName: line.name || UNNAMED_LINE,
          materialName: profile.name,
          finishName: finishName(finishId),
          defaultLengthCm: bar.barLengthCm,
        };
      });
    }),
  );
}
