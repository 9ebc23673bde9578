import { placeAccessoryBar, placeInternalFrame } from '@/lib/diagrams/door-accessory-boxes';
import { DIAGRAM_WIDTH, diagramHeight } from '@/lib/diagrams/diagram-height';
import { buildProductVisualGeometryForPiece } from '@/lib/diagrams/geometry';
import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';
import { drawnLeafSize } from '@/lib/diagrams/leaf-size';
import type { ProductVisualScene } from '@/lib/diagrams/types';
import type { DoorAccessories, DoorAccessoryPlacement, DoorInternalFrame } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import type { DoorElementKind } from './door-elements';

/** How far beside an accessory a tap still means it, in screen units: a gloved finger hits no bar of 6. */
export const DOOR_ACCESSORY_HIT_SLOP = 22;

/** Where a frame lies there too: half of the taps around a handle are the handle's, the others the frame's. */
const BEHIND_FRAME_SLOP = 8;

export type DoorAccessoryKind = Exclude<DoorElementKind, 'frame'>;

const THICKNESS: Readonly<Record<DoorAccessoryKind, number>> = { solera: 6, adaptador: 9, handle: 8 };
const LEAST_LENGTH = 12;
const LEAST_FRAME_SIDE = 18;

/** An element as it lies on the stage, in screen units: its length, its thickness, and the turn about its centre. */
export interface DoorItemBounds {
  centerX: number;
  centerY: number;
  width: number;
  height: number;
  rotationDeg: number;
}

interface PlacedOnLeaf {
  id: string;
  leafBox: ProductVisualBox;
  bounds: DoorItemBounds;
}

export type DoorItem =
  | (PlacedOnLeaf & { kind: DoorAccessoryKind; finishId: string })
  | (PlacedOnLeaf & { kind: 'frame'; frame: DoorInternalFrame });

export type DesignedDoor = Pick<QuotePiece, 'producto' | 'ancho' | 'alto' | 'hojas' | 'compositeConfig'>;

/** The glass of every leaf where the drawing under the editor shows it. A narrow stage makes the drawing smaller. */
export function doorLeafBoxes(
  piece: DesignedDoor,
  scene: ProductVisualScene,
  stageWidth: number,
): readonly ProductVisualBox[] {
  const stageHeight = diagramHeight(piece.ancho, piece.alto, true);
  const { leaves } = buildProductVisualGeometryForPiece(piece, scene, DIAGRAM_WIDTH, stageHeight);
  const scale = Math.min(stageWidth / DIAGRAM_WIDTH, 1);
  const left = (stageWidth - DIAGRAM_WIDTH * scale) / 2;
  const top = (stageHeight - stageHeight * scale) / 2;
  return leaves.map(({ glassBox: { x, y, width, height } }) => ({
    x: left + x * scale,
    y: top + y * scale,
    width: width * scale,
    height: height * scale,
  }));
}

export function resolveAccessoryBounds(
  placement: DoorAccessoryPlacement,
  leafBox: ProductVisualBox,
  kind: DoorAccessoryKind,
): DoorItemBounds {
  const { x, y, length, degrees } = placeAccessoryBar(placement, leafBox, LEAST_LENGTH);
  return { centerX: x, centerY: y, width: length, height: THICKNESS[kind], rotationDeg: degrees };
}

export function resolveInternalFrameBounds(
  frame: DoorInternalFrame,
  leafBox: ProductVisualBox,
  piece: DesignedDoor,
): DoorItemBounds {
  const { box, degrees } = placeInternalFrame(frame, leafBox, drawnLeafSize(piece), LEAST_FRAME_SIDE);
  return {
    centerX: box.x + box.width / 2,
    centerY: box.y + box.height / 2,
    width: box.width,
    height: box.height,
    rotationDeg: degrees,
  };
}

/** Everything that can be touched, from the back to the front; what stands on no leaf of the drawing can't. */
export function doorItems(
  { solera, adaptador, handles, internalFrames }: DoorAccessories,
  leafBoxes: readonly ProductVisualBox[],
  piece: DesignedDoor,
): DoorItem[] {
  const accessory = (kind: DoorAccessoryKind, placement: DoorAccessoryPlacement, finishId: string): DoorItem[] => {
    const leafBox = leafBoxes[placement.leafIndex];
    if (!leafBox) return [];
    return [{ kind, id: placement.id, finishId, leafBox, bounds: resolveAccessoryBounds(placement, leafBox, kind) }];
  };
  const framed = (frame: DoorInternalFrame): DoorItem[] => {
    const leafBox = leafBoxes[frame.leafIndex];
    if (!leafBox) return [];
    return [{ kind: 'frame', id: frame.id, frame, leafBox, bounds: resolveInternalFrameBounds(frame, leafBox, piece) }];
  };
  return [
    ...solera.placements.flatMap((placement) => accessory('solera', placement, solera.finishId)),
    ...adaptador.placements.flatMap((placement) => accessory('adaptador', placement, adaptador.finishId)),
    ...handles.flatMap((handle) => accessory('handle', handle, handle.finishId)),
    ...internalFrames.flatMap(framed),
  ];
}

/**
 * The element that a tap means: of several, the one in front. Only plates, adapters and handles can lie behind a frame,
 * which covers them with its glass, so a tap right beside them is theirs. The wide margin counts last.
 */
export const doorItemAt = (items: readonly DoorItem[], x: number, y: number): DoorItem | undefined => {
  const near = (slop: number) => items.filter(({ bounds }) => isPointInsideDoorDesignHitTarget(x, y, bounds, slop));
  const beside = near(BEHIND_FRAME_SLOP).filter(({ kind }) => kind !== 'frame');
  return beside.at(-1) ?? near(0).at(-1) ?? near(DOOR_ACCESSORY_HIT_SLOP).at(-1);
};

export function isPointInsideDoorDesignHitTarget(
  x: number,
  y: number,
  bounds: DoorItemBounds,
  slop = DOOR_ACCESSORY_HIT_SLOP,
): boolean {
  const angle = (-bounds.rotationDeg * Math.PI) / 180;
  const right = x - bounds.centerX;
  const down = y - bounds.centerY;
  const along = right * Math.cos(angle) - down * Math.sin(angle);
  const across = right * Math.sin(angle) + down * Math.cos(angle);
  return Math.abs(along) <= bounds.width / 2 + slop && Math.abs(across) <= bounds.height / 2 + slop;
}
