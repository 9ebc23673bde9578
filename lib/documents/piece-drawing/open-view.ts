/*
 * Shows every drawn leaf a second time, in its open position. No leaf is drawn anew: a use element
 * repeats the group that pieceLeaf gave an id, and a transform slides, flattens or swings it. The
 * result therefore needs those groups in the same SVG document. The kind of motion selects the
 * transform, and leaves that cannot move are repeated in place.
 */
import type { ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { clamp } from '@/lib/records/clamp';
import { html, type Html } from '../html';
import type { PieceDrawingContext } from './drawing-context';
import { drawnLeaves, leafId } from './leaf';
import { bottom, centreX, centreY, inked, lineAt, rectAt, right } from './shapes';

/** The leaves again, each as far open as it goes. */
export function openView(context: PieceDrawingContext): Html {
  // Taking the leaves from drawnLeaves keeps the order of the tracks and avoids references to
  // leaves that were left out.
  const leaves = drawnLeaves(context).map((leaf) => openLeaf(context, leaf));
  return html`<g data-pdf-open-view="true" opacity="0.98">${leaves}</g>`;
}

function openLeaf(context: PieceDrawingContext, leaf: ProductVisualGeometryLeaf): Html {
  const { index, motion } = leaf;
  const again = html`<use href="#${leafId(context, index)}" />`;
  if (!motion.canAnimate) return html`<g data-pdf-stationary-leaf="${index}">${again}</g>`;
  const moving = html`data-pdf-moving-leaf="${index}" data-opening-kind="${motion.kind}"
  data-reuses-complete-leaf="true"`;
  if (motion.kind === 'sliding') return slidLeaf(context, leaf, again, moving);
  if (motion.kind === 'projecting' || motion.kind === 'hopper') return tiltedLeaf(leaf, again, moving);
  // All remaining kinds open on a side hinge, tilt_turn included.
  return swungLeaf(context, leaf, again, moving);
}

function slidLeaf({ finish, ids }: PieceDrawingContext, leaf: ProductVisualGeometryLeaf, again: Html, moving: Html) {
  const { box, motion } = leaf;
  const lifted = motion.axis === 'vertical';
  // The sign of travelRatio gives the direction sideways: a leaf 50 wide with -0.9 moves 45 to the
  // left. A vertical leaf moves upwards whatever the sign, since y grows downwards and the ratio
  // is taken as absolute.
  const dx = lifted ? 0 : box.width * motion.travelRatio;
  const dy = lifted ? -box.height * Math.abs(motion.travelRatio) : 0;
  const [x, y] = [centreX(box), centreY(box)];
  // The arrow runs from the centre of the closed leaf to that of the opened one. It stays outside
  // the translated group, or it would be shifted as well.
  return html`<g
    ${moving}
    data-motion-mode="${Math.abs(motion.travelRatio) > 0.8 ? 'telescopic' : 'single'}"
    data-motion-direction="${motion.direction}"
    data-travel-ratio="${motion.travelRatio}"
    >${[
      html`<g transform="translate(${dx} ${dy})">${again}</g>`,
      html`<line ${lineAt(x, y, x + dx, y + dy)} ${inked(finish.edge, 1.2)} marker-end="url(#${ids.moveArrow})" />`,
    ]}</g
  >`;
}

/** Seen from the front, a tilted leaf is as wide as before and much lower. */
function tiltedLeaf({ box, motion }: ProductVisualGeometryLeaf, again: Html, moving: Html): Html {
  const fromTop = motion.kind === 'projecting';
  // The transform is read from right to left: the hinge is moved to 0, heights shrink to 0.32, and
  // the hinge is moved back. Hung at y 20, a bottom edge at 120 comes to 52; hinged at 120, a top
  // edge at 20 comes to 88.
  const hingeY = fromTop ? box.y : bottom(box);
  return html`<g
    ${moving}
    data-perspective-mode="${fromTop ? 'top-projecting' : 'bottom-hopper'}"
    transform="translate(0 ${hingeY}) scale(1 0.32) translate(0 ${-hingeY})"
    >${again}</g
  >`;
}

/** The hinged edge stays, the free one comes nearer and rises. */
function swungLeaf({ finish }: PieceDrawingContext, leaf: ProductVisualGeometryLeaf, again: Html, moving: Html): Html {
  const { box, motion, profileSize } = leaf;
  const onTheRight = motion.axis === 'right';
  const hingeX = onTheRight ? right(box) : box.x;
  // Points on the hinge line sit at 0 when scaled and skewed, so they do not move. A leaf 60 wide
  // shrinks to 31.2, and its free edge rises by about 5.5. The sign of the skew changes with the
  // side, because the free edge lies at negative x when the hinge is on the right.
  const swing = `translate(${hingeX} 0) skewY(${onTheRight ? 10 : -10}) scale(0.52 1) translate(${-hingeX} 0)`;
  const depth = clamp(0.2 * profileSize, 1.4, 3.2);
  // A strip along the free edge, opposite the hinge. It is drawn in closed coordinates inside the
  // swung group and so follows the leaf.
  const edge = rectAt({ ...box, x: onTheRight ? box.x : right(box) - depth, width: depth });
  // Pins stay outside the swung group, which would squeeze the circles; they still meet the leaf,
  // since its hinge line does not move.
  const pin = (y: number) => html`<circle cx="${hingeX}" cy="${y}" r="2" fill="${finish.edge}" />`;
  return html`<g
    ${moving}
    data-perspective-mode="hinged-2-5d"
    data-hinge-axis="${motion.axis}"
    data-hinge-edge-fixed="true"
    >${[
      html`<g transform="${swing}"
        >${[again, html`<rect data-pdf-casement-depth-edge="true" ${edge} fill="${finish.edge}" opacity="0.72" />`]}</g
      >`,
      pin(box.y + 9),
      pin(bottom(box) - 9),
    ]}</g
  >`;
}
