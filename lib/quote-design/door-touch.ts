import { turnedReach } from '@/lib/diagrams/door-accessory-boxes';
import { normalizedDoorDesignRotation } from '@/lib/engine/door-accessories';
import { clamp } from '@/lib/records/clamp';
import type { DoorItem } from './door-design-stage';
import type { DoorElementPlace } from './door-elements';

export interface Finger {
  identifier: string;
  pageX: number;
  pageY: number;
}

/** The selected element as a gesture finds it. Every step counts from there, so no error adds up. */
export interface HeldDoorElement {
  item: DoorItem;
  place: Omit<DoorElementPlace, 'leafIndex'>;
}

/** What the fingers on the stage are doing. Until it is clear that they don't tap, nothing moves. */
export type DoorTouch =
  | { kind: 'tap'; since: number; from: Finger }
  | { kind: 'drag'; from: Finger; held: HeldDoorElement }
  | { kind: 'turn'; from: readonly [Finger, Finger]; held: HeldDoorElement }
  /** Fingers that are left over from a gesture, or that found nothing selected. */
  | { kind: 'idle' };

export interface DoorTouchStep {
  touch: DoorTouch;
  change?: Partial<DoorElementPlace>;
}

const LONGEST_TAP_MS = 350;
const FARTHEST_TAP = 14;
/** A finger that rests moves an element only beyond this, in screen units. */
const TREMBLE = 5;

/** Anywhere on the stage one finger drags the selected element, and two turn it and stretch it. */
export function followDoorTouch(
  touch: DoorTouch,
  fingers: readonly Finger[],
  time: number,
  selected: HeldDoorElement | null,
): DoorTouchStep {
  const [first, second] = fingers;
  if (!first) return { touch };
  if (second) {
    if (touch.kind === 'turn' && isSameFinger(touch.from[0], first) && isSameFinger(touch.from[1], second)) {
      return { touch, change: turned(touch.held, touch.from, [first, second]) };
    }
    return { touch: selected ? { kind: 'turn', from: [first, second], held: selected } : { kind: 'idle' } };
  }
  if (touch.kind === 'drag') return { touch, change: dragged(touch.held, touch.from, first) };
  if (touch.kind !== 'tap') return { touch: { kind: 'idle' } };
  if (isTap(touch, first, time) || distance(touch.from, first) < TREMBLE) return { touch };
  return { touch: selected ? { kind: 'drag', from: first, held: selected } : { kind: 'idle' } };
}

export const isTap = (touch: DoorTouch, finger: Finger, time: number): boolean =>
  touch.kind === 'tap' && time - touch.since <= LONGEST_TAP_MS && distance(touch.from, finger) <= FARTHEST_TAP;

function dragged({ item, place }: HeldDoorElement, from: Finger, to: Finger): Partial<DoorElementPlace> {
  const { leafBox, kind, bounds } = item;
  const width = Math.max(1, leafBox.width);
  const height = Math.max(1, leafBox.height);
  // A frame stays whole inside its glass; an accessory is drawn shorter at the edge.
  const reach = kind === 'frame' ? turnedReach(bounds, place.rotationDeg) : { x: 0.04 * width, y: 0.04 * height };
  const within = (ratio: number, edge: number) => clamp(ratio, Math.min(0.5, edge), Math.max(0.5, 1 - edge));
  return {
    xRatio: within(place.xRatio + (to.pageX - from.pageX) / width, reach.x / width),
    yRatio: within(place.yRatio + (to.pageY - from.pageY) / height, reach.y / height),
  };
}

function turned(
  { item, place }: HeldDoorElement,
  from: readonly [Finger, Finger],
  to: readonly [Finger, Finger],
): Partial<DoorElementPlace> {
  const rotationDeg = snapDoorDesignRotation(place.rotationDeg + direction(to) - direction(from));
  if (item.kind === 'frame') return { rotationDeg };
  const scale = distance(...to) / Math.max(1, distance(...from));
  return { rotationDeg, lengthRatio: clamp(place.lengthRatio * scale, 0.1, 1) };
}

const SNAP_STEP = 45;
const SNAP_TOLERANCE = 7;

/** Level, upright and diagonal are easy to hit. */
export function snapDoorDesignRotation(degrees: number): number {
  const angle = normalizedDoorDesignRotation(degrees);
  const step = Math.round(angle / SNAP_STEP) * SNAP_STEP;
  return normalizedDoorDesignRotation(Math.abs(angle - step) <= SNAP_TOLERANCE ? step : angle);
}

const isSameFinger = (one: Finger, other: Finger): boolean => one.identifier === other.identifier;

const distance = (one: Finger, other: Finger): number => Math.hypot(other.pageX - one.pageX, other.pageY - one.pageY);

/** In degrees, clockwise on the screen. */
const direction = ([one, other]: readonly [Finger, Finger]): number =>
  (Math.atan2(other.pageY - one.pageY, other.pageX - one.pageX) * 180) / Math.PI;
