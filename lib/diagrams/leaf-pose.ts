/*
 * Turns a leaf's motion and its box into an SVG transform for one moment of opening. Sliding
 * leaves are shifted, with the way limited to the active area; all others are squeezed and turned
 * about the edge they hang on. Nothing is stored between calls, so an animation can ask for any
 * progress in any order.
 */
import type { ProductVisualBox, ProductVisualGeometryLeaf } from './geometry-types';

/** Below it a leaf counts as closed. */
const CLOSED = 0.001;

type PosedLeaf = Pick<ProductVisualGeometryLeaf, 'motion' | 'box'>;

/** How a leaf stands while it opens. Transforms are SVG's: the last one is applied first. */
export type LeafPose =
  | { mode: 'closed'; transform?: undefined }
  | { mode: 'single' | 'telescopic'; transform: string }
  | { mode: 'top-projecting' | 'bottom-hopper' | 'hinged-2-5d'; transform: string; skew: number };

/** `progress` runs from 0, closed, to 1, open; a sliding leaf stops where its opening ends. */
export function leafPose(leaf: PosedLeaf, activeArea: ProductVisualBox, progress: number): LeafPose {
  const { motion, box } = leaf;
  // A closed leaf gets no transform at all, not one of zero length.
  if (!motion.canAnimate || progress <= CLOSED) return { mode: 'closed' };
  if (motion.kind === 'sliding') {
    const offset = slideOffset(leaf, activeArea) * progress;
    return {
      mode: Math.abs(motion.travelRatio) > 0.8 ? 'telescopic' : 'single',
      transform: motion.axis === 'vertical' ? `translate(0 ${offset})` : `translate(${offset} 0)`,
    };
  }

  // Fully open, a leaf keeps 0.52 of its size across the hinge and the skew reaches 10 degrees
  // either way.
  const scale = 1 - 0.48 * progress;
  const skew = (motion.axis === 'right' ? 10 : -10) * progress;
  const bottomHung = motion.axis === 'bottom' || motion.kind === 'hopper';
  if (bottomHung || motion.axis === 'top' || motion.kind === 'projecting') {
    // Moving the pivot to the origin and back keeps the hung edge in place. With y 20 and height
    // 100, a bottom-hung leaf keeps its lower edge at 120 while the upper one sinks to 68.
    const pivot = bottomHung ? box.y + box.height : box.y;
    return {
      mode: bottomHung ? 'bottom-hopper' : 'top-projecting',
      transform: `translate(0 ${pivot}) scale(1 ${scale}) translate(0 ${-pivot})`,
      skew,
    };
  }
  const hinge = motion.axis === 'right' ? box.x + box.width : box.x;
  return {
    mode: 'hinged-2-5d',
    transform: `translate(${hinge} 0) skewY(${skew}) scale(${scale} 1) translate(${-hinge} 0)`,
    skew,
  };
}

/**
 * The smaller of wanted travel and free room wins. A leaf 50 wide at x 50 in an area from x 10
 * wants 62 at a travel of 1.24, but moves 40 to the left. The box has to lie inside the area, or
 * the room turns negative and the leaf moves the wrong way.
 */
function slideOffset({ motion, box }: PosedLeaf, area: ProductVisualBox): number {
  const travel = Math.abs(motion.travelRatio);
  if (motion.axis === 'vertical') return -Math.min(travel * box.height, box.y - area.y);
  if (motion.direction === 'left') return -Math.min(travel * box.width, box.x - area.x);
  return Math.min(travel * box.width, area.x + area.width - box.x - box.width);
}
