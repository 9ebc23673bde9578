import type {
  InventoryLot,
  InventoryRequirement,
  InventoryReservation,
  InventoryState,
  RequirementRectangle,
} from '../types';
import { allocateRequirement } from './allocate';

type Reservation = Pick<InventoryReservation, 'requirement' | 'allocations'>;

/** Cuts are the same when they differ by less than the saw could. */
const SAME_CUT_CM = 0.01;

/** The cuts that a reservation has no bar for. */
export function remainingLinearCuts({ requirement, allocations }: Reservation): number[] {
  const remaining = 'cutLengthsCm' in requirement ? [...requirement.cutLengthsCm] : [];
  for (const allocation of allocations) {
    if (allocation.kind !== 'linear') continue;
    for (const cut of allocation.cutsCm) {
      const place = remaining.findIndex((length) => Math.abs(length - cut) < SAME_CUT_CM);
      if (place >= 0) remaining.splice(place, 1);
    }
  }
  return remaining;
}

/** The panes that a reservation has no sheet for, counted pane by pane. */
function remainingRectangles({ requirement, allocations }: Reservation): RequirementRectangle[] {
  if (!('rectangles' in requirement)) return [];
  const placed = new Map<string, number>();
  for (const allocation of allocations) {
    if (allocation.kind !== 'rectangular') continue;
    for (const { id } of allocation.cuts) {
      const rectangleId = rectangleOfCut(id);
      placed.set(rectangleId, (placed.get(rectangleId) ?? 0) + 1);
    }
  }
  return requirement.rectangles
    .map((rectangle) => ({ ...rectangle, quantity: rectangle.quantity - (placed.get(rectangle.id) ?? 0) }))
    .filter(({ quantity }) => quantity > 0);
}

/** A cut is called after its rectangle, "-", the copy's number and the "_0" of its placement. */
const rectangleOfCut = (cutId: string): string => cutId.replace(/_0$/, '').replace(/-\d+$/, '');

/** The requirement, asking only for what the reservation lacks. */
export function remainingRequirement(
  reservation: Reservation & Pick<InventoryReservation, 'shortageQuantity'>,
): InventoryRequirement {
  const { requirement, shortageQuantity } = reservation;
  if ('cutLengthsCm' in requirement) return { ...requirement, cutLengthsCm: remainingLinearCuts(reservation) };
  if ('rectangles' in requirement) return { ...requirement, rectangles: remainingRectangles(reservation) };
  return { ...requirement, quantity: shortageQuantity };
}

/** The requirement, asking only for what these lots leave of it: only the allocators know what finds room on them. */
export function requirementBeside(
  state: InventoryState,
  requirement: InventoryRequirement,
  lots: InventoryLot[],
): InventoryRequirement {
  const { allocations, shortage } = allocateRequirement({ ...state, lots, reservations: [] }, requirement);
  return remainingRequirement({ requirement, allocations, shortageQuantity: shortage });
}
