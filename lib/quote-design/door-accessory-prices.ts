import { createEmptyDoorAccessories, normalizeDoorAccessories } from '@/lib/engine/door-accessories';
import type { DoorAccessories, DoorBarAccessory, DoorHandleFinish } from '@/lib/engine/types';
import type { DoorAccessoryPrices } from '@/lib/settings/types';
import { withElementsOnLeaves } from './door-elements';

/** The accessories that the step opens with: those of the door, or none yet at the prices of the last one. */
export const doorAccessoriesToEdit = (
  stored: DoorAccessories,
  leaves: number,
  prices: DoorAccessoryPrices,
): DoorAccessories => withElementsOnLeaves(configuredOrNone(stored, prices), leaves);

function configuredOrNone(stored: DoorAccessories | undefined, prices: DoorAccessoryPrices): DoorAccessories {
  const record = normalizeDoorAccessories(stored);
  return hasConfiguredAccessories(record) ? record : createEmptyDoorAccessories(prices);
}

function hasConfiguredAccessories({ solera, adaptador, handles, internalFrames }: DoorAccessories): boolean {
  const isConfigured = (bars: DoorBarAccessory) =>
    bars.enabled || bars.placements.length > 0 || bars.unitPricePerBar > 0;
  return isConfigured(solera) || isConfigured(adaptador) || handles.length > 0 || internalFrames.length > 0;
}

/**
 * What a handle costs on this door, and else what it cost on the last one. A finish without a price takes over the one
 * that was shown for the finish before, as bars do.
 */
export const handlePriceOn = (
  { handles }: DoorAccessories,
  finishId: DoorHandleFinish,
  { jaladera_h: known }: DoorAccessoryPrices,
  shownBefore: number,
): number => handles.findLast((handle) => handle.finishId === finishId)?.unitPrice ?? (known[finishId] || shownBefore);

/**
 * What the next door starts from: what was typed for this one, of several handles in one finish for the last. A door that is
 * opened again has the prices of its day, which aren't typed: for these `pricesBefore` holds.
 */
export function doorPricesToRemember(
  accessories: DoorAccessories,
  prices: DoorAccessoryPrices,
  opened?: DoorAccessories,
  pricesBefore = prices,
): DoorAccessoryPrices {
  const before = pricedAccessories(configuredOrNone(opened, pricesBefore));
  const next = structuredClone(prices);
  for (const [table, finishId, price, canBeFree] of pricedAccessories(accessories)) {
    const isOfItsDay = before.some(
      ([inTable, finish, cost]) => inTable === table && finish === finishId && cost === price,
    );
    if (isOfItsDay) next[table][finishId] = pricesBefore[table][finishId] ?? 0;
    else if (price > 0 || canBeFree) next[table][finishId] = price;
    // A price that was never entered erases none.
    else next[table][finishId] ??= 0;
  }
  return next;
}

type Priced = [table: keyof DoorAccessoryPrices, finishId: string, price: number, canBeFree: boolean];

/** Only bars in use can be free of charge on purpose. */
const pricedAccessories = ({ solera, adaptador, handles }: DoorAccessories): Priced[] => [
  ['solera_lisa', solera.finishId, solera.unitPricePerBar, solera.enabled],
  ['adaptador_sombrilla', adaptador.finishId, adaptador.unitPricePerBar, adaptador.enabled],
  ...handles.map(({ finishId, unitPrice }): Priced => ['jaladera_h', finishId, unitPrice, false]),
];
