import { createEmptyDoorAccessories, normalizeDoorAccessories } from '@/lib/engine/door-accessories';
import type { DoorAccessories, DoorBarAccessory, DoorHandle, DoorHandleFinish } from '@/lib/engine/types';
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
 * that was shown for the finish before, as bars do: its handle would be free.
 */
export const handlePriceOn = (
  { handles }: DoorAccessories,
  finishId: DoorHandleFinish,
  { jaladera_h: known }: DoorAccessoryPrices,
  shownBefore: number,
): number => handles.findLast((handle) => handle.finishId === finishId)?.unitPrice ?? (known[finishId] || shownBefore);

/**
 * What the next door starts from. Of several handles in one finish the last decides. A door that is opened again has the
 * prices of its day: they aren't those of the next one, unless somebody types them. Back at such a price, after another one
 * was typed and remembered by mistake, that of `pricesBefore` holds again.
 */
export function doorPricesToRemember(
  { solera, adaptador, handles }: DoorAccessories,
  prices: DoorAccessoryPrices,
  opened?: DoorAccessories,
  pricesBefore = prices,
): DoorAccessoryPrices {
  const before = configuredOrNone(opened, pricesBefore);
  const isOpenedHandle = ({ finishId, unitPrice }: DoorHandle) =>
    before.handles.some((handle) => handle.finishId === finishId && handle.unitPrice === unitPrice);
  const withBars = (
    table: 'solera_lisa' | 'adaptador_sombrilla',
    bars: DoorBarAccessory,
    barsBefore: DoorBarAccessory,
  ) =>
    bars.finishId === barsBefore.finishId && bars.unitPricePerBar === barsBefore.unitPricePerBar
      ? withPriceOf(pricesBefore[table], prices[table], bars.finishId)
      : withPrice(prices[table], bars.finishId, bars.unitPricePerBar, bars.enabled);
  return {
    solera_lisa: withBars('solera_lisa', solera, before.solera),
    adaptador_sombrilla: withBars('adaptador_sombrilla', adaptador, before.adaptador),
    jaladera_h: handles.reduce(
      (known, handle) =>
        isOpenedHandle(handle)
          ? withPriceOf(pricesBefore.jaladera_h, known, handle.finishId)
          : withPrice(known, handle.finishId, handle.unitPrice, false),
      prices.jaladera_h,
    ),
  };
}

type PriceTable = Readonly<Record<string, number>>;

const withPriceOf = (before: PriceTable, known: PriceTable, finishId: string): Record<string, number> => ({
  ...known,
  [finishId]: before[finishId] ?? 0,
});

/** A price that was never entered erases none; only bars in use can be free of charge on purpose. */
function withPrice(known: PriceTable, finishId: string, price: number, canBeFree: boolean): Record<string, number> {
  return price > 0 || canBeFree ? { ...known, [finishId]: price } : { ...known, [finishId]: known[finishId] ?? 0 };
}
