/*
 * Turns a piece's measures and its scene into boxes in drawing units. The work goes from the
 * outside in: the frame is fitted into the viewport, its profile is taken off to give the opening,
 * fixed panels are cut from that, and the leaves share what remains. The scale found for the frame
 * also sets the drawn widths of the profiles, so later steps depend on it. Bounds on those widths
 * keep thin profiles visible and stop thick ones from filling a small drawing.
 */
import type { QuotePiece } from '@/lib/quote/types';
import { clamp } from '@/lib/records/clamp';
import { insetBox } from './boxes';
import { fixedPanels } from './fixed-panels';
import type {
  ProductVisualBox,
  ProductVisualGeometry,
  ProductVisualGeometryInput,
  ProductVisualGeometryLeaf,
} from './geometry-types';
import type { ProductVisualLeaf, ProductVisualScene } from './types';

/** Right and bottom leave room for the dimension lines. */
const MARGIN = { top: 1, right: 20, bottom: 24, left: 1 };

/** Fits a scene into a viewport: frame, fixed panels, leaves and dimension lines. */
export function buildProductVisualGeometry(input: ProductVisualGeometryInput): ProductVisualGeometry {
  const { scene, viewportWidth = 320, viewportHeight = 280 } = input;
  // `|| 1` has to come first, because Math.max would pass a NaN on to every box.
  const widthCm = Math.max(1, input.widthCm || 1);
  const heightCm = Math.max(1, input.heightCm || 1);
  const frame = fitFrame(widthCm / heightCm, viewportWidth, viewportHeight);
  const pixelsPerCm = Math.min(frame.width / widthCm, frame.height / heightCm);
  const smallerSide = Math.min(frame.width, frame.height);
  // A face of 2.5 cm at 2.55 units per cm is drawn 6.375 wide. The inner maximum of 3 keeps the
  // upper bound above the lower one in very flat drawings.
  const frameInset = clamp(scene.profiles.frameFaceCm * pixelsPerCm, 2.4, Math.max(3, smallerSide * 0.16));
  const { activeArea, fixedRegions, dividers } = fixedPanels({
    opening: insetBox(frame, frameInset),
    dividerSize: clamp(frameInset * 0.74, 4.8, 7.2),
    layout: scene.layout,
    widthCm,
    heightCm,
    fixedCm: { top: input.topFixedCm, bottom: input.bottomFixedCm, left: input.leftFixedCm, right: input.rightFixedCm },
  });
  return {
    version: 1,
    viewport: { width: viewportWidth, height: viewportHeight },
    frame,
    frameInset,
    pixelsPerCm,
    activeArea,
    fixedRegions,
    dividers,
    leaves: leafBoxes(scene, activeArea, pixelsPerCm),
    dimensions: dimensionLines(frame),
  };
}

export function buildProductVisualGeometryForPiece(
  piece: Pick<QuotePiece, 'ancho' | 'alto' | 'compositeConfig'>,
  scene: ProductVisualScene,
  viewportWidth = 320,
  viewportHeight = 280,
): ProductVisualGeometry {
  // A lower panel's height may be stored in `altoFijo` when it is the only panel. A zero in
  // `altoFijoInferior` is passed on as it is, and `fixedPanels` then treats it as unmeasured.
  const fixed = piece.compositeConfig;
  return buildProductVisualGeometry({
    widthCm: piece.ancho,
    heightCm: piece.alto,
    scene,
    viewportWidth,
    viewportHeight,
    topFixedCm: fixed?.altoFijo,
    bottomFixedCm: fixed?.altoFijoInferior ?? (fixed?.tipo === 'fijo_inferior' ? fixed.altoFijo : undefined),
    leftFixedCm: fixed?.anchoFijo,
    rightFixedCm: fixed?.anchoFijoDer,
  });
}

/** The largest box of the piece's proportions, in the middle of the room between the margins. */
function fitFrame(proportion: number, viewportWidth: number, viewportHeight: number): ProductVisualBox {
  const roomWidth = viewportWidth - MARGIN.left - MARGIN.right;
  const roomHeight = viewportHeight - MARGIN.top - MARGIN.bottom;
  // For 400 × 50 cm the proportion is 8: the width stops at 299, not at 255 × 8, and the height
  // becomes 299 / 8 = 37.375.
  const width = Math.min(roomWidth, roomHeight * proportion);
  const height = Math.min(roomHeight, roomWidth / proportion);
  return { x: MARGIN.left + (roomWidth - width) / 2, y: MARGIN.top + (roomHeight - height) / 2, width, height };
}

function leafBoxes(scene: ProductVisualScene, area: ProductVisualBox, pixelsPerCm: number) {
  const { leaves, profiles } = scene;
  const overlaps = scene.visualStyle.overlapSlidingMeetings;
  // Keeps the divisions below valid for a scene without leaves, which gives an empty list.
  const count = Math.max(1, leaves.length);
  const stacked = isStacked(leaves);
  const columnWidth = stacked ? area.width : area.width / count;
  const rowHeight = stacked ? area.height / count : area.height;
  const pitch = stacked ? rowHeight : columnWidth;
  // Leaves on one rail stand apart by two gaps. Leaves that overlap must not have one, or the
  // reach over the meeting would fall short.
  const gap = overlaps ? 0 : clamp(pitch * 0.018, 0.8, 1.8);
  const width = Math.max(3, columnWidth - 2 * gap);
  const height = Math.max(3, rowHeight - 2 * gap);

  // The upper bound is at least 3.2, so it stays above the lower bound of 3 even for a tiny leaf.
  const drawnWidth = (faceCm: number, share: number, side: number) =>
    clamp(faceCm * pixelsPerCm, 3, Math.max(3.2, side * share));
  const vertical = drawnWidth(profiles.leafVerticalFaceCm, 0.28, Math.min(width, height));
  const top = drawnWidth(profiles.leafTopFaceCm, 0.28, height);
  const bottom = drawnWidth(profiles.leafBottomFaceCm, 0.34, height);

  // Half of it on either leaf of a meeting.
  const reach = overlaps ? Math.min(stacked ? top : vertical, pitch * 0.24) / 2 : 0;

  return leaves.map((leaf, place): ProductVisualGeometryLeaf => {
    // Only sides that meet another leaf are extended; the outer ones stay within the active area.
    // With two leaves, the first grows after and the second before.
    const before = place > 0 ? reach : 0;
    const after = place < count - 1 ? reach : 0;
    const x = area.x + gap + (stacked ? 0 : columnWidth * place);
    const y = area.y + gap + (stacked ? rowHeight * place : 0);
    const box = stacked
      ? { x, y: y - before, width, height: height + before + after }
      : { x: x - before, y, width: width + before + after, height };
    // The glass is measured from the extended box, so a leaf's profiles cover the overlap. It
    // keeps at least 1 unit where the profiles would use up the leaf.
    return {
      ...leaf,
      box,
      glassBox: {
        x: box.x + vertical,
        y: box.y + top,
        width: Math.max(1, box.width - 2 * vertical),
        height: Math.max(1, box.height - top - bottom),
      },
      verticalProfileSize: vertical,
      topProfileSize: top,
      bottomProfileSize: bottom,
      profileSize: vertical,
    };
  });
}

/** The leaves of a guillotine window stand one above the other. */
function isStacked([first, second, ...others]: readonly ProductVisualLeaf[]): boolean {
  // Both conditions need a second leaf, so a single leaf is never stacked, and three or more stand
  // side by side.
  return others.length === 0 && first?.role === 'fixed' && second?.motion.axis === 'vertical';
}

function dimensionLines({ x, y, width, height }: ProductVisualBox): ProductVisualGeometry['dimensions'] {
  // The offsets fit the margins: labels lie 15 units to the right of the frame and 21 below it,
  // where 20 and 24 are free. A frame ending at 278 has its height line at 285.
  const right = x + width;
  const bottom = y + height;
  return {
    width: { x1: x, x2: right, y: bottom + 10, labelX: x + width / 2, labelY: bottom + 21 },
    height: { x: right + 7, y1: y, y2: bottom, labelX: right + 15, labelY: y + height / 2 },
  };
}
