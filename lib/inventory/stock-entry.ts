import { parsePositive, parseQuantity } from './positive-number';
import type { InventoryItem, InventoryLot, InventoryLotKind, InventoryTrackingMode } from './types';

/** New stock as it is typed. */
export interface StockEntry {
  kind: InventoryLotKind;
  quantity: string;
  length: string;
  width: string;
  height: string;
  location: string;
  note: string;
}

export type EnteredStock = Pick<
  InventoryLot,
  'kind' | 'quantity' | 'lengthCm' | 'widthCm' | 'heightCm' | 'location' | 'note'
>;

/** What the stock of a material may be: whole first, then what was left of something. */
export const STOCK_KINDS = {
  linear_lots: ['full_bar', 'remnant'],
  rectangular_lots: ['sheet', 'glass_remnant'],
  units: ['units'],
} as const satisfies Record<InventoryTrackingMode, readonly InventoryLotKind[]>;

export const emptyStockEntry = ({ trackingMode }: Pick<InventoryItem, 'trackingMode'>): StockEntry => ({
  kind: STOCK_KINDS[trackingMode][0],
  quantity: '1',
  length: '',
  width: '',
  height: '',
  location: '',
  note: '',
});

/** A measure that is missing or can't be read is 0. A bar without a typed length has the usual one of its material. */
export function readStockEntry(
  { trackingMode, defaultLengthCm }: Pick<InventoryItem, 'trackingMode' | 'defaultLengthCm'>,
  entry: StockEntry,
): EnteredStock {
  return {
    kind: entry.kind,
    quantity: parseQuantity(entry.quantity, trackingMode),
    ...(trackingMode === 'linear_lots' && {
      lengthCm: entry.length.trim() === '' ? (defaultLengthCm ?? 0) : parsePositive(entry.length),
    }),
    ...(trackingMode === 'rectangular_lots' && {
      widthCm: parsePositive(entry.width),
      heightCm: parsePositive(entry.height),
    }),
    location: entry.location.trim(),
    note: entry.note.trim(),
  };
}
