import type { DoorAccessoryPlacement, DoorInternalFrame, InternalFrameProfile } from '@/lib/engine/types';
import { clamp } from '@/lib/records/clamp';
import { ownValue } from '@/lib/records/own-value';
import { boxAround } from './boxes';
import type { ProductVisualBox } from './geometry-types';
import type { LeafSize } from './leaf-size';

/** A bar or handle: drawn lying, then turned about its centre. */
export interface TurnedBar {
  x: number;
  y: number;
  length: number;
  degrees: number;
}

export interface TurnedFrame {
  /** Its middle is the point that it is turned about. */
  box: ProductVisualBox;
  degrees: number;
  profileWidth: number;
}

export function accessoryThickness(pane: ProductVisualBox): number {
  return clamp(0.028 * Math.min(pane.width, pane.height), 2.2, 5.2);
}

/**
 * The bar as long as the pane has room for along the bar's own direction. Older records say no angle. A drawing that is
 * touched asks for longer bars than one that is only seen.
 */
export function placeAccessoryBar(
  placement: Omit<DoorAccessoryPlacement, 'rotationDeg'> & { rotationDeg?: number },
  pane: ProductVisualBox,
  leastLength = 4,
): TurnedBar {
  const degrees = placement.rotationDeg ?? (placement.orientation === 'vertical' ? 90 : 0);
  const { across, down } = slant(degrees);
  const x = pane.x + pane.width * clamp(placement.xRatio, 0, 1);
  const y = pane.y + pane.height * clamp(placement.yRatio, 0, 1);
  const wanted = (across * pane.width + down * pane.height) * clamp(placement.lengthRatio, 0.1, 1);
  const room = (part: number, before: number, after: number) =>
    part > 0.01 ? (2 * Math.min(before, after)) / part : Infinity;
  const most = Math.min(
    room(across, x - pane.x, pane.x + pane.width - x),
    room(down, y - pane.y, pane.y + pane.height - y),
  );
  return { x, y, length: Math.max(leastLength, Math.min(wanted, most)), degrees };
}

const FRAME_PROFILES: Readonly<Record<InternalFrameProfile, { share: number; least: number; most: number }>> = {
  pilastra_ventana: { share: 1.4, least: 3.2, most: 8 },
  intermedio: { share: 1, least: 2.8, most: 6 },
  barrotillo: { share: 0.72, least: 2.2, most: 4.8 },
};

/** The frame moved as far as it must to stay inside the pane. */
export function placeInternalFrame(
  frame: DoorInternalFrame,
  pane: ProductVisualBox,
  leaf: LeafSize,
  leastSide = 4,
): TurnedFrame {
  const width = clamp((pane.width * frame.widthCm) / Math.max(1, leaf.widthCm), leastSide, 0.96 * pane.width);
  const height = clamp((pane.height * frame.heightCm) / Math.max(1, leaf.heightCm), leastSide, 0.96 * pane.height);
  const degrees = frame.rotationDeg ?? 0;
  const reach = turnedReach({ width, height }, degrees);
  const x = clamp(pane.x + pane.width * clamp(frame.xRatio, 0, 1), pane.x + reach.x, pane.x + pane.width - reach.x);
  const y = clamp(pane.y + pane.height * clamp(frame.yRatio, 0, 1), pane.y + reach.y, pane.y + pane.height - reach.y);
  const { share, least, most } = ownValue(FRAME_PROFILES, frame.profile) ?? FRAME_PROFILES.barrotillo;
  return {
    box: boxAround(x, y, width, height),
    degrees,
    profileWidth: clamp(share * accessoryThickness(pane), least, most),
  };
}

/** How far a turned box extends from its middle, across and down. */
export function turnedReach({ width, height }: Pick<ProductVisualBox, 'width' | 'height'>, degrees: number) {
  const { across, down } = slant(degrees);
  return { x: (across * width + down * height) / 2, y: (down * width + across * height) / 2 };
}

/** How much of a turned length lies across the pane, and how much down it. */
function slant(degrees: number) {
  const angle = (degrees * Math.PI) / 180;
  return { across: Math.abs(Math.cos(angle)), down: Math.abs(Math.sin(angle)) };
}
