import { joined } from '@/lib/records/joined';
import { roundTo } from '@/lib/records/rounding';
import { sizeText } from '../measure-text';
import { amountOf } from '../reservations/allocation-movements';
import type {
  InventoryLot,
  InventoryLotKind,
  InventoryMovement,
  InventoryReservation,
  InventorySettings,
  LinearAllocation,
  RectangularAllocation,
  ReservationAllocation,
} from '../types';
import { workOrderId } from './work-orders';

interface ConsumedStock {
  reservation: InventoryReservation;
  allocation: ReservationAllocation;
  /** Place of the allocation in its reservation. */
  index: number;
  /** As it was before. */
  lot: InventoryLot;
}

interface Booking {
  settings: InventorySettings;
  clientName: string;
  bookedAt: string;
}

interface Booked {
  movements: InventoryMovement[];
  /** What goes back into stock. */
  remnants: InventoryLot[];
}

export type Entry = Omit<InventoryMovement, 'materialId' | 'quotationId' | 'workOrderId' | 'createdAt'>;

/** Books one bar, sheet or number of pieces that production took, and what is left of it. */
export function bookConsumption(consumed: ConsumedStock, booking: Booking): Booked {
  const { reservation, allocation, index, lot } = consumed;
  const consumption: Entry = {
    id: `movement:consume:${reservation.id}:${index}:${booking.bookedAt}`,
    type: 'production_consume',
    lotId: lot.id,
    ...amountOf(allocation),
    ...(allocation.kind === 'rectangular' && { widthCm: lot.widthCm, heightCm: lot.heightCm }),
    note: joined(['Consumo automático', reservation.requirement.label, ...leftoverOf(lot, reservation)]),
  };
  const rest = restOf(consumed, booking);
  return {
    movements: [consumption, ...rest.entries].map((entry) => ({
      ...entry,
      materialId: lot.materialId,
      quotationId: reservation.quotationId,
      workOrderId: workOrderId(reservation.quotationId),
      createdAt: booking.bookedAt,
    })),
    remnants: rest.remnants,
  };
}

const LEFTOVERS: Partial<Record<InventoryLotKind, string>> = { remnant: 'retazo', glass_remnant: 'tramo' };

/**
 * The cutting order lays all cuts on whole bars and sheets. Only this tells who cuts them that the stock meant
 * something smaller, and where it lies. What is left of a bar that was cut by hand goes on as a "full_bar": only its
 * length tells.
 */
export function leftoverOf(lot: InventoryLot, { requirement }: Pick<InventoryReservation, 'requirement'>): string[] {
  const planned = 'plannedBars' in requirement ? requirement.plannedBars[0]?.barLengthCm : undefined;
  const isOtherBar = lot.kind === 'full_bar' && planned !== undefined && lot.lengthCm !== planned;
  const name = isOtherBar ? 'barra' : LEFTOVERS[lot.kind];
  return name ? [`de ${name} ${sizeText(lot)}`, lot.location] : [];
}

interface Rest {
  entries: Entry[];
  remnants: InventoryLot[];
}

function restOf(consumed: ConsumedStock, booking: Booking): Rest {
  const { allocation } = consumed;
  if (allocation.kind === 'linear') return restOfBar(consumed, allocation, booking);
  if (allocation.kind === 'rectangular') return restOfSheet(consumed, allocation, booking);
  return { entries: [], remnants: [] };
}

function restOfBar(
  { reservation, index, lot }: ConsumedStock,
  { remainingLengthCm: lengthCm }: LinearAllocation,
  { settings, clientName, bookedAt }: Booking,
): Rest {
  const { label } = reservation.requirement;
  const part = `${reservation.id}:${index}:${bookedAt}`;
  if (lengthCm <= 0) return { entries: [], remnants: [] };
  if (lengthCm < settings.minimumAluminumRemnantCm) {
    const note = `Sobrante menor al mínimo reutilizable · ${label}`;
    return { entries: [{ id: `movement:waste:${part}`, type: 'waste', quantity: 1, lengthCm, note }], remnants: [] };
  }
  const remnant = remnantOf(lot, {
    id: `lot:remnant:${part}`,
    kind: 'remnant',
    lengthCm,
    note: `Retazo de ${clientName || 'cotización'}`,
    sourceMovementId: `movement:remnant:${part}`,
    createdAt: bookedAt,
  });
  return { entries: [remnantEntry(remnant, `Retazo reutilizable · ${label}`)], remnants: [remnant] };
}

/** The offcuts to keep were chosen when the sheet was reserved; the rest of its area is waste. */
function restOfSheet(
  { reservation, index, lot }: ConsumedStock,
  { cuts, remnants: kept }: RectangularAllocation,
  { clientName, bookedAt }: Booking,
): Rest {
  const { label } = reservation.requirement;
  const remnants = kept.map((size, place) =>
    remnantOf(lot, {
      id: `lot:glass-remnant:${reservation.id}:${index}:${place}:${bookedAt}`,
      kind: 'glass_remnant',
      ...size,
      note: `Tramo de ${clientName || 'cotización'}`,
      sourceMovementId: `movement:glass-remnant-${place}:${reservation.id}:${index}:${bookedAt}`,
      createdAt: bookedAt,
    }),
  );
  const entries = remnants.map((remnant) => remnantEntry(remnant, `Tramo de vidrio reutilizable · ${label}`));
  const wasteCm2 = roundTo(areaOf([lot]) - areaOf(cuts) - areaOf(kept), 2);
  if (wasteCm2 > 0) {
    entries.push({
      id: `movement:glass-waste:${reservation.id}:${index}:${bookedAt}`,
      type: 'waste',
      quantity: wasteCm2,
      note: `Desperdicio de vidrio ${wasteCm2} cm² · ${label}`,
    });
  }
  return { entries, remnants };
}

/** Each size once: a lot counts the sheet that left it. */
const areaOf = (sizes: readonly { widthCm?: number; heightCm?: number }[]): number =>
  sizes.reduce((sum, { widthCm = 0, heightCm = 0 }) => sum + widthCm * heightCm, 0);

type NewRemnant = Pick<InventoryLot, 'id' | 'kind' | 'note' | 'createdAt' | 'lengthCm' | 'widthCm' | 'heightCm'> & {
  sourceMovementId: string;
};

/** It stays where its bar or sheet lay. */
export const remnantOf = ({ materialId, location }: InventoryLot, remnant: NewRemnant): InventoryLot & NewRemnant => ({
  ...remnant,
  materialId,
  quantity: 1,
  location,
  updatedAt: remnant.createdAt,
});

export const remnantEntry = (
  { id, sourceMovementId, lengthCm, widthCm, heightCm }: InventoryLot & NewRemnant,
  note: string,
): Entry => ({
  id: sourceMovementId,
  type: 'remnant_created',
  lotId: id,
  quantity: 1,
  ...(lengthCm !== undefined && { lengthCm }),
  ...(widthCm !== undefined && { widthCm }),
  ...(heightCm !== undefined && { heightCm }),
  note,
});
