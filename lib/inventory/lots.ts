import { grouped } from '@/lib/records/grouped';
import { roundTo } from '@/lib/records/rounding';
import { isPositive } from './positive-number';
import type { InventoryItem, InventoryLot, InventoryMovementType, InventoryState } from './types';

interface NewLot {
  lot: InventoryLot;
  movementId: string;
  /** By default "entry": stock that was entered by hand. */
  movementType?: InventoryMovementType;
}

/** Puts pieces of a material in stock and books them. Record and movement take the lot's own times. */
export function addInventoryLot(
  state: InventoryState,
  { lot, movementId, movementType = 'entry' }: NewLot,
): InventoryState {
  const item = state.items.find(({ id }) => id === lot.materialId);
  if (!item?.active) throw new Error('El artículo seleccionado no existe o está inactivo.');
  if (state.lots.some(({ id }) => id === lot.id)) throw new Error('Ya existe un lote con ese identificador.');
  if (!isPositive(lot.quantity)) throw new Error('La cantidad debe ser mayor que cero.');
  checkMeasures(item, lot);
  const { materialId, quantity, lengthCm, widthCm, heightCm, note, createdAt, updatedAt } = lot;
  const movement = {
    id: movementId,
    type: movementType,
    materialId,
    lotId: lot.id,
    quantity,
    ...(lengthCm !== undefined && { lengthCm }),
    ...(widthCm !== undefined && { widthCm }),
    ...(heightCm !== undefined && { heightCm }),
    note,
    createdAt,
  };
  return { ...state, updatedAt, lots: [...state.lots, lot], movements: [...state.movements, movement] };
}

/** Orders find stock by its kind and measures. */
export function checkMeasures({ trackingMode }: InventoryItem, lot: InventoryLot): void {
  if (trackingMode === 'units') {
    if (lot.kind !== 'units' || !Number.isInteger(lot.quantity)) {
      throw new Error('Los herrajes y artículos por pieza requieren una cantidad entera.');
    }
  } else if (trackingMode === 'linear_lots') {
    if (!['full_bar', 'remnant'].includes(lot.kind) || !isPositive(lot.lengthCm)) {
      throw new Error('La barra o retazo requiere una longitud válida.');
    }
  } else if (!['sheet', 'glass_remnant'].includes(lot.kind) || !isPositive(lot.widthCm) || !isPositive(lot.heightCm)) {
    throw new Error('La hoja o tramo de vidrio requiere ancho y alto válidos.');
  }
}

/** The operations record, or the part of its lots that counts. */
export interface Stock {
  lots: readonly InventoryLot[];
}

/** The lots of a material that still hold something. */
export const activeLotsForMaterial = ({ lots }: Stock, materialId: string): InventoryLot[] =>
  lots.filter((lot) => lot.materialId === materialId && lot.quantity > 0);

/** Bars, sheets or pieces of a material in stock, reserved ones included. */
export const activeQuantityForMaterial = (state: Stock, materialId: string): number =>
  countPieces(activeLotsForMaterial(state, materialId));

/** Parts of a cartridge are stock too: 0.7 and 0.1 of one make 0.8, not 0.7999999999999999. */
export const countPieces = (lots: readonly InventoryLot[]): number =>
  roundTo(
    lots.reduce((sum, { quantity }) => sum + quantity, 0),
    2,
  );

/** The lots that still hold something, by their material: a list of a thousand materials looks each up. */
export const activeLotsByMaterial = (lots: readonly InventoryLot[]): Map<string, InventoryLot[]> =>
  grouped(
    lots.filter(({ quantity }) => quantity > 0),
    ({ materialId }) => materialId,
  );
