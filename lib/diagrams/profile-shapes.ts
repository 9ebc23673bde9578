/*
 * Turns a box and the widths of its profiles into drawable shapes: the lines of mitred corners and
 * the four bars. Both builders take the same outer and inner rectangle from `profileEdges`, so
 * each corner line coincides with the slanting ends of the bars that meet there. Coordinates grow
 * to the right and downwards, in the unit of the box. Nothing is kept between calls.
 */
import type {
  ProductVisualBox,
  ProductVisualMiterCut,
  ProductVisualProfileShapes,
  ProductVisualProfileSizes,
} from './geometry-types';

/** A leaf, or a frame, as its corners need it. */
export interface MitredBox extends ProductVisualProfileSizes {
  /**
   * The outer rectangle; the profile sizes are measured inwards from it.
   */
  box: ProductVisualBox;
  topMiter45: boolean;
  bottomMiter45: boolean;
}

/** The lines of the mitred corners, from the outer corner to where the profiles meet the pane. */
export function buildProductVisualMiterCuts(leaf: MitredBox): ProductVisualMiterCut[] {
  // For a box at 0,0 of 100 × 200 with verticals of 5, a top of 5 and a bottom of 10, the top left
  // line runs from 0,0 to 5,5 and the bottom left one from 0,200 to 5,190. So a line has 45° only
  // where both sizes are equal.
  const { outer, inner } = profileEdges(leaf);
  const cuts: ProductVisualMiterCut[] = [];
  if (leaf.topMiter45) {
    cuts.push(
      { corner: 'top-left', x1: outer.left, y1: outer.top, x2: inner.left, y2: inner.top },
      { corner: 'top-right', x1: outer.right, y1: outer.top, x2: inner.right, y2: inner.top },
    );
  }
  if (leaf.bottomMiter45) {
    cuts.push(
      { corner: 'bottom-left', x1: outer.left, y1: outer.bottom, x2: inner.left, y2: inner.bottom },
      { corner: 'bottom-right', x1: outer.right, y1: outer.bottom, x2: inner.right, y2: inner.bottom },
    );
  }
  return cuts;
}

/** The four bars of a leaf, as they are cut: a mitred end gives both of its bars a slanting edge. */
export function buildProductVisualProfileShapes(
  leaf: MitredBox & { verticalsContinuous: boolean },
): ProductVisualProfileShapes {
  const { box, verticalProfileSize, topProfileSize, bottomProfileSize, topMiter45, bottomMiter45 } = leaf;
  const { outer, inner } = profileEdges(leaf);
  // Continuous verticals take their width from both ends of a square rail: in a box 100 wide with
  // verticals of 5 the rail starts at 5 and is 90 wide. A mitred rail keeps the full width, as its
  // clip cuts the ends.
  const between = leaf.verticalsContinuous ? verticalProfileSize : 0;
  const squareRail = { x: box.x + between, width: Math.max(1, box.width - 2 * between) };
  const mitredRail = { x: box.x, width: box.width };

  // An upright reaches the outer edge where its end is mitred or the verticals run through;
  // otherwise it stops at the inner edge, against the rail.
  const verticalTop = topMiter45 || leaf.verticalsContinuous ? outer.top : inner.top;
  const verticalBottom = bottomMiter45 || leaf.verticalsContinuous ? outer.bottom : inner.bottom;
  const vertical = {
    y: verticalTop,
    width: verticalProfileSize,
    height: Math.max(1, verticalBottom - verticalTop),
  };
  // At a square end the inner side of an upright ends level with its outer side, so with only one
  // end mitred the other stays straight.
  const innerTop = topMiter45 ? inner.top : verticalTop;
  const innerBottom = bottomMiter45 ? inner.bottom : verticalBottom;
  const mitred = topMiter45 || bottomMiter45;

  // Each box bounds its whole bar, and `clipPoints` go clockwise in the same coordinates, not
  // relative to that box. A bar without a slanting end has no `clipPoints` key at all, because
  // spreading `false` adds nothing.
  return {
    top: {
      side: 'top',
      box: { ...(topMiter45 ? mitredRail : squareRail), y: outer.top, height: topProfileSize },
      ...(topMiter45 && {
        clipPoints: [
          { x: outer.left, y: outer.top },
          { x: outer.right, y: outer.top },
          { x: inner.right, y: inner.top },
          { x: inner.left, y: inner.top },
        ],
      }),
    },
    bottom: {
      side: 'bottom',
      box: { ...(bottomMiter45 ? mitredRail : squareRail), y: inner.bottom, height: bottomProfileSize },
      ...(bottomMiter45 && {
        clipPoints: [
          { x: inner.left, y: inner.bottom },
          { x: inner.right, y: inner.bottom },
          { x: outer.right, y: outer.bottom },
          { x: outer.left, y: outer.bottom },
        ],
      }),
    },
    left: {
      side: 'left',
      box: { ...vertical, x: outer.left },
      ...(mitred && {
        clipPoints: [
          { x: outer.left, y: verticalTop },
          { x: inner.left, y: innerTop },
          { x: inner.left, y: innerBottom },
          { x: outer.left, y: verticalBottom },
        ],
      }),
    },
    right: {
      side: 'right',
      box: { ...vertical, x: inner.right },
      ...(mitred && {
        clipPoints: [
          { x: outer.right, y: verticalTop },
          { x: outer.right, y: verticalBottom },
          { x: inner.right, y: innerBottom },
          { x: inner.right, y: innerTop },
        ],
      }),
    },
  };
}

/**
 * The inner edges are not clamped: verticals of 5 in a box 8 wide give a left of 5 and a right of
 * 3. The minimum of 1 in the shapes holds only for the lengths of the bars.
 */
function profileEdges({ box, verticalProfileSize, topProfileSize, bottomProfileSize }: MitredBox) {
  const outer = { left: box.x, top: box.y, right: box.x + box.width, bottom: box.y + box.height };
  return {
    outer,
    inner: {
      left: outer.left + verticalProfileSize,
      top: outer.top + topProfileSize,
      right: outer.right - verticalProfileSize,
      bottom: outer.bottom - bottomProfileSize,
    },
  };
}
