/*
 * Turns what a user typed about extra or returned material into a ProductionAdjustment, or throws
 * the message to show. The material and the note are checked first, then the kind decides: extra
 * material must name a stored lot, while returned material becomes a new lot shaped by the
 * tracking mode of its item. Nothing is booked here, the record is only read. offeredMaterials
 * gives the items that suit each kind.
 */
import { isoNow } from '@/lib/records/iso-now';
import { checkMeasures } from '../lots';
import { parsePositive, parseQuantity } from '../positive-number';
import type {
  InventoryItem,
  InventoryLot,
  InventoryLotKind,
  InventoryState,
  InventoryTrackingMode,
  ProductionAdjustment,
  WorkOrder,
} from '../types';

export type AdjustmentKind = ProductionAdjustment['kind'];

/** Material taken beyond the plan, or given back, as it is typed. */
export interface AdjustmentEntry {
  materialId: string;
  /**
   * Read only for "consume_extra"; a return gets a new lot of its own.
   */
  lotId: string;
  quantity: string;
  /**
   * May stay blank for extra material, but a returned bar needs it.
   */
  length: string;
  width: string;
  height: string;
  note: string;
}

export const EMPTY_ADJUSTMENT: AdjustmentEntry = {
  materialId: '',
  lotId: '',
  quantity: '1',
  length: '',
  width: '',
  height: '',
  note: '',
};

/** Refuses, with what the user has to mend, an entry that lacks something. */
export function readAdjustment(
  record: Pick<InventoryState, 'items' | 'lots'>,
  workOrderId: string,
  kind: AdjustmentKind,
  entry: AdjustmentEntry,
  savedAt: string = isoNow(),
): ProductionAdjustment {
  if (!entry.materialId || !entry.note.trim()) {
    throw new Error('Selecciona material y escribe la nota obligatoria.');
  }
  const { note } = entry;
  const item = record.items.find(({ id }) => id === entry.materialId);
  if (kind === 'consume_extra') {
    const lot = record.lots.find(({ id }) => id === entry.lotId);
    if (!lot) throw new Error('Selecciona el lote que realmente se utilizó.');
    // A blank length leaves `lengthCm` out altogether, because spreading an empty text adds no
    // field. The movement id is made of order and time, so two extra takings for one order need
    // different times.
    return {
      kind,
      workOrderId,
      materialId: entry.materialId,
      lotId: lot.id,
      quantity: parseQuantity(entry.quantity, modeOf(item)),
      ...(entry.length.trim() && { lengthCm: parsePositive(entry.length) }),
      note,
      movementId: `movement:manual-consume:${workOrderId}:${savedAt}`,
    };
  }
  return {
    kind,
    workOrderId,
    lot: returnedLot(item, entry, `lot:return:${workOrderId}:${savedAt}`, savedAt),
    note,
    movementId: `movement:manual-return:${workOrderId}:${savedAt}`,
  };
}

/**
 * An item that isn't in the record counts as pieces, so no measures are asked for.
 */
const modeOf = (item: InventoryItem | undefined): InventoryTrackingMode => item?.trackingMode ?? 'units';

/**
 * A returned piece is never booked as a full bar or a whole sheet, however large it is.
 */
const RETURNED_KIND: Record<InventoryTrackingMode, InventoryLotKind> = {
  linear_lots: 'remnant',
  rectangular_lots: 'glass_remnant',
  units: 'units',
};

function returnedLot(
  item: InventoryItem | undefined,
  { materialId, quantity, length, width, height, note }: AdjustmentEntry,
  id: string,
  savedAt: string,
): InventoryLot {
  const mode = modeOf(item);
  // Only the measures that belong to the mode are read: a width typed for a bar is ignored.
  const lot: InventoryLot = {
    id,
    materialId,
    kind: RETURNED_KIND[mode],
    quantity: parseQuantity(quantity, mode),
    ...(mode === 'linear_lots' && { lengthCm: parsePositive(length) }),
    ...(mode === 'rectangular_lots' && { widthCm: parsePositive(width), heightCm: parsePositive(height) }),
    location: 'Producción',
    note,
    createdAt: savedAt,
    updatedAt: savedAt,
  };
  // Consumables may come back in part.
  if (item && mode !== 'units') checkMeasures(item, lot);
  return lot;
}

/** Any stocked material can be taken; only what an order took can come back from it. */
export function offeredMaterials(
  { items, lots, movements }: Pick<InventoryState, 'items' | 'lots' | 'movements'>,
  kind: AdjustmentKind,
  { movementIds }: Pick<WorkOrder, 'movementIds'>,
): InventoryItem[] {
  const booked = new Set(movementIds);
  // Lots and movements both carry a material id, so the same steps serve both kinds. The set below
  // names a material once, even if the order moved it several times.
  const held = kind === 'consume_extra' ? lots : movements.filter(({ id }) => booked.has(id));
  const ids = new Set(held.map(({ materialId }) => materialId));
  return items.filter(({ id }) => ids.has(id));
}
