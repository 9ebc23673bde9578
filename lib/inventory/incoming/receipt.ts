import type { PurchaseLine } from '../purchase-types';
import type { InventoryLot, InventoryReservation, InventoryState } from '../types';

/** What arrives of one line. */
export interface Receipt {
  line: PurchaseLine;
  count: number;
  location: string;
  receivedAt: string;
  /** Null when nobody waits for the material any more. */
  reservation: InventoryReservation | null;
}

const LOT_KINDS = { units: 'units', linear_lots: 'full_bar', rectangular_lots: 'sheet' } as const;

/** What comes of a line for the stock, as one lot. */
export function receivedLot({ line, count, location, receivedAt }: Omit<Receipt, 'reservation'>): InventoryLot {
  const { id, materialId, trackingMode, lengthCm, widthCm, heightCm } = line;
  if (materialId === null) throw new Error('La línea comercial no tiene material vinculado.');
  return {
    id: `lot:purchase:${id}:${line.receivedQuantity}:${receivedAt}`,
    materialId,
    kind: LOT_KINDS[trackingMode],
    quantity: count,
    ...(lengthCm !== undefined && { lengthCm }),
    ...(widthCm !== undefined && { widthCm }),
    ...(heightCm !== undefined && { heightCm }),
    location,
    note: `Recepción · ${line.description}`,
    purchaseLineId: id,
    createdAt: receivedAt,
    updatedAt: receivedAt,
  };
}

/** The rest of an open line as the lot that it will be. */
export const lotToCome = (line: PurchaseLine): InventoryLot =>
  receivedLot({ line, count: line.quantity - line.receivedQuantity, location: line.location, receivedAt: '' });

/**
 * Answers whether a need is one of what is being made: what comes for it is used at once. Glass to size is often ordered
 * only when the frames are done, so for that a finished order counts as well.
 */
export function needsInProduction({
  workOrders,
}: Pick<InventoryState, 'workOrders'>): (reservation: InventoryReservation) => boolean {
  const statuses = new Map(workOrders.map(({ id, status }) => [id, status]));
  return ({ workOrderId = '', requirement }) => {
    const status = statuses.get(workOrderId);
    return status === 'in_production' || (status === 'completed' && requirement.status === 'purchase_to_size');
  };
}
