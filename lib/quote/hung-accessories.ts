import { normalizeDoorAccessories } from '@/lib/engine/door-accessories';
import type { DoorAccessories, DoorBarAccessory } from '@/lib/engine/types';

/**
 * What hangs on a door, to compare two of them. A record also names the finish and the price that its first bar would have,
 * and the step writes today's into a door without any.
 */
export function hungAccessories(accessories: DoorAccessories | undefined) {
  const { solera, adaptador, ...others } = normalizeDoorAccessories(accessories);
  // Once edited they stay enabled, also when the only plate was taken away again.
  const hung = (bars: DoorBarAccessory) =>
    bars.enabled && (bars.barQuantity > 0 || bars.placements.length > 0) ? bars : null;
  return { ...others, solera: hung(solera), adaptador: hung(adaptador) };
}
