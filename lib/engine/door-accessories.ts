import type { DoorAccessoryPrices } from '@/lib/settings/types';
import type { DoorAccessories, DoorBarAccessory } from './types';

/** The accessories of a door that has none yet; a price that the settings don't know is 0. */
export function createEmptyDoorAccessories(
  prices?: Pick<DoorAccessoryPrices, 'solera_lisa' | 'adaptador_sombrilla'>,
): DoorAccessories {
  return {
    solera: noBars('aluminio_brillante', prices?.solera_lisa),
    adaptador: noBars('blanco', prices?.adaptador_sombrilla),
    handles: [],
    internalFrames: [],
  };
}

function noBars(finishId: string, prices: Record<string, number> = {}): DoorBarAccessory {
  return { enabled: false, finishId, barQuantity: 0, unitPricePerBar: prices[finishId] ?? 0, placements: [] };
}
