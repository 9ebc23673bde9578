import { boxAround } from '@/lib/diagrams/boxes';
import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';
import type { GridBounds, GridDivision } from '@/lib/engine/grid/grid-types';
import { clamp } from '@/lib/records/clamp';

/** The leaf in the grid editor, in centimetres. */
export interface EditedLeaf {
  /** Its clear opening. */
  anchoCm: number;
  altoCm: number;
  /** How thick an upright bar is, and a lying one. */
  profileWidthCm: number;
  profileHeightCm: number;
}

/** The drawing of a leaf, in screen units. Touches have the same ones. */
export interface GridDrawing {
  width: number;
  height: number;
  leaf: ProductVisualBox;
  /** Screen units to a centimetre. */
  scaleX: number;
  scaleY: number;
}

const WIDEST = 360;
/** The page around the drawing. */
const PAGE_EDGES = 48;
/** Around the leaf, with room for the handles of its bars. */
const MARGIN = { top: 28, side: 32, bottom: 32 };
const LOWEST_LIMIT = 180;
const HIGHEST_LIMIT = 400;
const DEFAULT_ASPECT = 1.2;

/** The leaf as large as the window and the highest drawing allow. */
export function layOutGridDrawing(
  { anchoCm, altoCm }: EditedLeaf,
  windowWidth: number,
  maxDrawingHeight = HIGHEST_LIMIT,
): GridDrawing {
  const width = Math.min(WIDEST, windowWidth - PAGE_EDGES);
  const innerWidth = width - 2 * MARGIN.side;
  const highest = clamp(maxDrawingHeight, LOWEST_LIMIT, HIGHEST_LIMIT);
  const aspect = anchoCm > 0 && altoCm > 0 ? anchoCm / altoCm : DEFAULT_ASPECT;
  const leafWidth = Math.min(innerWidth, highest * aspect);
  const leafHeight = Math.min(highest, innerWidth / aspect);
  return {
    width,
    height: MARGIN.top + leafHeight + MARGIN.bottom,
    leaf: { x: (width - leafWidth) / 2, y: MARGIN.top, width: leafWidth, height: leafHeight },
    scaleX: leafWidth / Math.max(1, anchoCm),
    scaleY: leafHeight / Math.max(1, altoCm),
  };
}

export const boxOfBounds = ({ leaf, scaleX, scaleY }: GridDrawing, bounds: GridBounds): ProductVisualBox => ({
  x: leaf.x + bounds.left * scaleX,
  y: leaf.y + bounds.top * scaleY,
  width: (bounds.right - bounds.left) * scaleX,
  height: (bounds.bottom - bounds.top) * scaleY,
});

/** A point of the drawing in the leaf's centimetres. */
export const pointInLeaf = ({ leaf, scaleX, scaleY }: GridDrawing, x: number, y: number) => ({
  x: (x - leaf.x) / scaleX,
  y: (y - leaf.y) / scaleY,
});

export interface DrawnGridBar {
  box: ProductVisualBox;
  handle: { x: number; y: number };
}

/** A bar ends a little before the region that it splits; its handle stands beyond the region's right or lower edge. */
const BAR_GAP = 3;
const HANDLE_DISTANCE = 10;

export function drawnGridBar(
  drawing: GridDrawing,
  { type, parentBounds }: Pick<GridDivision, 'type' | 'parentBounds'>,
  position: number,
  thickness: number,
): DrawnGridBar {
  const region = boxOfBounds(drawing, parentBounds);
  if (type === 'H') {
    const y = drawing.leaf.y + position * drawing.scaleY;
    const length = Math.max(2, region.width - 2 * BAR_GAP);
    return {
      box: boxAround(region.x + BAR_GAP + length / 2, y, length, thickness),
      handle: { x: region.x + region.width + HANDLE_DISTANCE, y },
    };
  }
  const x = drawing.leaf.x + position * drawing.scaleX;
  const length = Math.max(2, region.height - 2 * BAR_GAP);
  return {
    box: boxAround(x, region.y + BAR_GAP + length / 2, thickness, length),
    handle: { x, y: region.y + region.height + HANDLE_DISTANCE },
  };
}

export interface ClearDimensionPresentation {
  badgeWidth: number;
  badgeHeight: number;
  canShowMeasures: boolean;
}

/** The badge in a space of this size; a small one has room for the space's number only. */
export function getGridClearDimensionPresentation(width: number, height: number): ClearDimensionPresentation {
  const badgeWidth = clamp(width - 10, 16, 86);
  const badgeHeight = clamp(height - 10, 16, 36);
  return { badgeWidth, badgeHeight, canShowMeasures: badgeWidth >= 54 && badgeHeight >= 29 };
}
