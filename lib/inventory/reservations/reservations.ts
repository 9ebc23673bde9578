import type { Quotation } from '@/lib/quote/quotation';
import { isoNow } from '@/lib/records/iso-now';
import { roundTo } from '@/lib/records/rounding';
import { withEntry } from '@/lib/records/with-entry';
import { buildQuotationInventoryRequirements } from '../requirements/requirements';
import type {
  InventoryLot,
  InventoryRequirement,
  InventoryReservation,
  InventoryState,
  ReservationAllocation,
} from '../types';
import { allocateRequirement, requestedQuantity } from './allocate';
import { allocationMovements, releaseMovements } from './allocation-movements';
import { isLive } from './held-stock';
import { holding } from './holding';
import { lastReservations, ownStockToCome } from './own-stock-to-come';
import { holdPanes, panesAtHand } from './panes-at-hand';
import { remainingRequirement, requirementBeside } from './remaining';

/** The reservations that a quotation still counts on. */
export const liveReservations = (
  { reservations }: Pick<InventoryState, 'reservations'>,
  quotationId: string,
): InventoryReservation[] =>
  reservations.filter((reservation) => reservation.quotationId === quotationId && isLive(reservation));

/** Holds the material of an approved quotation, as far as there is any. Nothing leaves the stock yet. */
export function reserveQuotationInventory(
  state: InventoryState,
  quotation: Quotation,
  createdAt: string = isoNow(),
): InventoryState {
  if (liveReservations(state, quotation.id).length > 0) return state;
  const made: InventoryReservation[] = [];
  const requirements = buildQuotationInventoryRequirements(quotation, state);
  const toCome = ownStockToCome(state, quotation.id);
  const before = lastReservations(state, quotation.id);
  for (const [index, requirement] of requirements.entries()) {
    const isOnlyNeed = requirements.every((each) => each === requirement || each.materialId !== requirement.materialId);
    // Two requirements may want the same material: each sees what the earlier ones took.
    const seen = { ...state, reservations: [...state.reservations, ...made] };
    made.push({
      id: `reservation:${quotation.id}:${index}:${createdAt}`,
      quotationId: quotation.id,
      requirementId: requirement.id,
      requirement,
      // What comes serves one need: beside others of the same material, nobody knows which.
      ...heldFor(seen, requirement, isOnlyNeed ? toCome : [], before),
      createdAt,
      updatedAt: createdAt,
    });
  }
  const movements = made.flatMap((reservation) =>
    allocationMovements(reservation, reservation.allocations, (index) => ({
      id: `movement:${reservation.id}:${index}`,
      type: 'reserve',
      note: `Reserva automática · ${reservation.requirement.label}`,
      createdAt,
    })),
  );
  return {
    ...state,
    updatedAt: createdAt,
    reservations: [...state.reservations, ...made],
    movements: [...state.movements, ...movements],
  };
}

function heldFor(
  state: InventoryState,
  requirement: InventoryRequirement,
  toCome: InventoryLot[],
  before: InventoryReservation[],
) {
  const nothing = { reservedLotIds: [], reservedQuantity: 0, shortageQuantity: 0, allocations: [] };
  const { materialId, status } = requirement;
  if (status === 'manual_only') {
    return { materialId, status: 'manual', ...nothing, shortageDescription: 'Consumo manual' } as const;
  }
  if (status === 'purchase_to_size') {
    const panes = panesAtHand(state, { requirement, allocations: [] });
    if (panes.length > 0) return holdPanes({ requirement, ...nothing }, panes);
    const shortageDescription = 'Compra a medida';
    return { materialId: null, status: 'purchase_required', ...nothing, shortageDescription } as const;
  }
  const coming = toCome.filter((lot) => lot.materialId === materialId);
  const waits = coming.length > 0 && takesMoreThan(before, state, requirement);
  const rest = waits ? requirementBeside(state, requirement, coming) : requirement;
  const { allocations, shortage } = allocateRequirement(state, rest);
  const reserved = requestedQuantity(rest) - shortage;
  return { materialId, ...holding(allocations, reserved, requestedQuantity(requirement) - reserved) };
}

/**
 * Whether a requirement would take more bars, sheets or pieces of what lies free than its quotation held before: the
 * others may be another's. What it held itself it takes again at once, also when it could do with what comes.
 */
function takesMoreThan(
  before: InventoryReservation[],
  state: InventoryState,
  requirement: InventoryRequirement,
): boolean {
  const held = before.filter(({ materialId }) => materialId === requirement.materialId);
  const { allocations } = allocateRequirement(state, requirement);
  return countUnits(allocations) > countUnits(held.flatMap((reservation) => reservation.allocations));
}

const countUnits = (allocations: ReservationAllocation[]): number =>
  roundTo(
    allocations.reduce((sum, held) => sum + (held.kind === 'units' ? held.quantity : 1), 0),
    2,
  );

/** Gives back the stock that is held for a quotation. */
export function releaseQuotationInventory(
  state: InventoryState,
  quotationId: string,
  createdAt: string = isoNow(),
): InventoryState {
  const live = new Set(liveReservations(state, quotationId));
  if (live.size === 0) return state;
  const movements = [...live].flatMap((reservation) => releaseMovements(reservation, createdAt));
  return {
    ...state,
    updatedAt: createdAt,
    reservations: state.reservations.map((reservation) =>
      live.has(reservation) ? { ...reservation, status: 'released', updatedAt: createdAt } : reservation,
    ),
    movements: [...state.movements, ...movements],
  };
}

/**
 * Holds free stock for what a reservation lacks, after a receipt. Which stock that is makes no difference: the bar that
 * arrived or another. The caller decides whether the reservation may still be served, and consumes what is held for an
 * order in production.
 */
export function fillReservationShortage(
  state: InventoryState,
  reservationId: string,
  createdAt: string = isoNow(),
): { state: InventoryState; allocations: ReservationAllocation[] } {
  const reservation = state.reservations.find(({ id }) => id === reservationId);
  if (!reservation || reservation.materialId === null || reservation.shortageQuantity <= 0) {
    return { state, allocations: [] };
  }
  const { allocations, shortage } = allocateRequirement(state, remainingRequirement(reservation));
  if (allocations.length === 0) return { state, allocations };
  const filled = Math.max(0, reservation.shortageQuantity - shortage);
  const completed: InventoryReservation = {
    ...reservation,
    ...holding([...reservation.allocations, ...allocations], reservation.reservedQuantity + filled, shortage),
    updatedAt: createdAt,
  };
  const held = reservation.allocations.length;
  const movements = allocationMovements(reservation, allocations, (index) => ({
    id: `movement:purchase-reserve:${reservationId}:${held + index}:${createdAt}`,
    type: 'reserve',
    ...(reservation.workOrderId !== undefined && { workOrderId: reservation.workOrderId }),
    note: `Reserva completada por recepción · ${reservation.requirement.label}`,
    createdAt,
  }));
  return {
    state: {
      ...state,
      updatedAt: createdAt,
      reservations: withEntry(state.reservations, reservation, completed),
      movements: [...state.movements, ...movements],
    },
    allocations,
  };
}

/** Gives these reservations what they lack, as far as it lies free now; the first that was approved comes first. */
export const fillShortages = (
  state: InventoryState,
  isMeant: (reservation: InventoryReservation) => boolean,
  filledAt: string = isoNow(),
): InventoryState =>
  state.reservations
    .filter((reservation) => reservation.status === 'shortage' && isMeant(reservation))
    .reduce((filled, { id }) => fillReservationShortage(filled, id, filledAt).state, state);
