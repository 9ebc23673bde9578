import { createEmptyDoorAccessories, normalizeDoorAccessories } from '@/lib/engine/door-accessories';
import type { DoorAccessories, DoorBarAccessory, DoorHandleFinish } from '@/lib/engine/types';
import type { DoorAccessoryPrices } from '@/lib/settings/types';
import { withElementsOnLeaves } from './door-elements';

/** The accessories that the step opens with: those of the door, or none yet at the prices of the last one. */
export function doorAccessoriesToEdit(
  stored: DoorAccessories,
  leaves: number,
  prices: DoorAccessoryPrices,
): DoorAccessories {
  const record = normalizeDoorAccessories(stored);
  return hasConfiguredAccessories(record) ? withElementsOnLeaves(record, leaves) : createEmptyDoorAccessories(prices);
}

function hasConfiguredAccessories({ solera, adaptador, handles, internalFrames }: DoorAccessories): boolean {
  const isConfigured = (bars: DoorBarAccessory) =>
    bars.enabled || bars.placements.length > 0 || bars.unitPricePerBar > 0;
  return isConfigured(solera) || isConfigured(adaptador) || handles.length > 0 || internalFrames.length > 0;
}

/** What a handle costs on this door, and else what it cost on the last one. */
export const handlePriceOn = (
  { handles }: DoorAccessories,
  finishId: DoorHandleFinish,
  { jaladera_h: known }: DoorAccessoryPrices,
): number => handles.findLast((handle) => handle.finishId === finishId)?.unitPrice ?? known[finishId] ?? 0;

/** What the next door starts from. Of several handles in one finish the last decides. */
export function doorPricesToRemember(
  { solera, adaptador, handles }: DoorAccessories,
  prices: DoorAccessoryPrices,
): DoorAccessoryPrices {
  return {
    solera_lisa: withPrice(prices.solera_lisa, solera.finishId, solera.unitPricePerBar, solera.enabled),
    adaptador_sombrilla: withPrice(
      prices.adaptador_sombrilla,
      adaptador.finishId,
      adaptador.unitPricePerBar,
      adaptador.enabled,
    ),
    jaladera_h: handles.reduce(
      (known, { finishId, unitPrice }) => withPrice(known, finishId, unitPrice, false),
      prices.jaladera_h,
    ),
  };
}

type PriceTable = Readonly<Record<string, number>>;

/** A price that was never entered erases none; only bars in use can be free of charge on purpose. */
function withPrice(known: PriceTable, finishId: string, price: number, canBeFree: boolean): Record<string, number> {
  return price > 0 || canBeFree ? { ...known, [finishId]: price } : { ...known, [finishId]: known[finishId] ?? 0 };
}
