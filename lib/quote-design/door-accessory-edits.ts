import { normalizeDoorAccessories } from '@/lib/engine/door-accessories';
import type { DoorAccessories, DoorBarAccessory, DoorHandleFinish, DoorInternalFrame } from '@/lib/engine/types';
import type { DoorAccessoryPrices } from '@/lib/settings/types';
import type { DoorBarKind } from './door-elements';

const BAR_PRICE_TABLES = { solera: 'solera_lisa', adaptador: 'adaptador_sombrilla' } as const;

/** Bars in another finish, at the price that was last asked for it. One without a price takes over what was typed. */
export const withBarFinish = (
  record: DoorAccessories,
  kind: DoorBarKind,
  finishId: string,
  prices: DoorAccessoryPrices,
): DoorAccessories =>
  withBars(record, kind, {
    finishId,
    unitPricePerBar: prices[BAR_PRICE_TABLES[kind]][finishId] || record[kind].unitPricePerBar,
  });

/** A field that was only visited reports its number too, and puts no bars on the door. */
export const withBarNumber = (
  record: DoorAccessories,
  kind: DoorBarKind,
  field: 'barQuantity' | 'unitPricePerBar',
  value: number,
): DoorAccessories => (record[kind][field] === value ? record : withBars(record, kind, { [field]: value }));

/**
 * One more bar in the drawing, in the middle of the first leaf. What is bought is counted apart, but the first one
 * brings the bar that it is cut from.
 */
export function withNewPlacement(record: DoorAccessories, kind: DoorBarKind, id: string): DoorAccessories {
  const { placements, barQuantity } = record[kind];
  return withBars(record, kind, {
    barQuantity: placements.length === 0 ? Math.max(1, barQuantity) : barQuantity,
    placements: [
      ...placements,
      { id, leafIndex: 0, orientation: 'horizontal', lengthRatio: 0.6, xRatio: 0.5, yRatio: 0.5, rotationDeg: 0 },
    ],
  });
}

const withBars = (record: DoorAccessories, kind: DoorBarKind, change: Partial<DoorBarAccessory>): DoorAccessories => ({
  ...record,
  [kind]: { ...record[kind], ...change, enabled: true },
});

export const withNewHandle = (
  record: DoorAccessories,
  id: string,
  finishId: DoorHandleFinish,
  unitPrice: number,
): DoorAccessories => ({
  ...record,
  handles: [
    ...record.handles,
    {
      id,
      leafIndex: 0,
      orientation: 'vertical',
      lengthRatio: 0.5,
      xRatio: 0.82,
      yRatio: 0.5,
      rotationDeg: 90,
      finishId,
      unitPrice,
    },
  ],
});

/** Also for the handles of that finish that hang on the door already. */
export const withHandlePrice = (
  record: DoorAccessories,
  finishId: DoorHandleFinish,
  unitPrice: number,
): DoorAccessories => ({
  ...record,
  handles: record.handles.map((handle) => (handle.finishId === finishId ? { ...handle, unitPrice } : handle)),
});

export type FrameDraft = Omit<DoorInternalFrame, 'id'>;

/** A frame larger than any door gets the largest size that there is. */
export const withNewFrame = (record: DoorAccessories, id: string, draft: FrameDraft): DoorAccessories =>
  normalizeDoorAccessories({ ...record, internalFrames: [...record.internalFrames, { ...draft, id }] });
