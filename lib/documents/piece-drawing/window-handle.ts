/*
 * Draws a hinged window's handle on the edge facing its hinges. Top or bottom hinges lead to a
 * flat handle centred on the leaf's width, other hinges to an upright one on a side profile. Both
 * branches work out their own plate and lever line and share one helper for drawing them.
 */
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { clamp } from '@/lib/records/clamp';
import { html, type Html } from '../html';
import type { HingeEdge } from './leaf-hinges';
import { bottom, centreX, inked, lineAt, rectAt, right } from './shapes';

/** The handle of a hinged window, opposite to its hinges. */
export function windowHandle(leaf: ProductVisualGeometryLeaf, hingeEdge: HingeEdge, opening: ProductVisualBox): Html {
  // A leaf hinged at the top gets its handle at the bottom. In the side branch, hinges on the
  // right put it on the left, and whatever edge remains puts it on the right.
  return hingeEdge === 'top' || hingeEdge === 'bottom'
    ? centredHandle(leaf, hingeEdge === 'top' ? 'bottom_center' : 'top_center')
    : sideHandle(leaf, hingeEdge === 'right' ? 'left' : 'right', opening);
}

function centredHandle(
  { box, verticalProfileSize: profile }: ProductVisualGeometryLeaf,
  position: 'top_center' | 'bottom_center',
): Html {
  const width = clamp(0.24 * box.width, 12, 28);
  const height = clamp(0.62 * profile, 3.2, 7);
  // This is the vertical centre of the plate, so half the height is taken off below to get its
  // top.
  const level = position === 'bottom_center' ? bottom(box) - 0.62 * profile : box.y + 0.62 * profile;
  const x = centreX(box);
  const plate = { x: x - width / 2, y: level - height / 2, width, height };
  const leverY = plate.y + 0.48 * height;
  const lever = lineAt(x - 0.3 * width, leverY, x + 0.3 * width, leverY);
  return html`<g data-pdf-window-handle="compact-lever" data-handle-position="${position}"
    >${plateAndLever(plate, lever, profile)}</g
  >`;
}

function sideHandle(
  { box, verticalProfileSize: profile }: ProductVisualGeometryLeaf,
  side: 'left' | 'right',
  opening: ProductVisualBox,
): Html {
  const x = side === 'left' ? box.x + 0.54 * profile : right(box) - 0.54 * profile;
  const width = clamp(0.42 * profile, 2.6, 5.2);
  // Height and vertical position come from the opening, not from the leaf's box. An opening 100
  // high gives a plate of 10, from 45 to 55 below the opening's top.
  const height = clamp(0.1 * opening.height, 9, 17);
  const plate = { x: x - width / 2, y: opening.y + 0.5 * opening.height - height / 2, width, height };
  const leverY = plate.y + 0.48 * height;
  // The sign turns the lever towards the middle of the leaf. A box 80 wide gives 10.4 to the right
  // for a left handle and 10.4 to the left for a right one.
  const reach = clamp(0.13 * box.width, 6, 13) * (side === 'left' ? 1 : -1);
  const roseY = opening.y + 0.53 * opening.height;
  return html`<g data-pdf-window-handle="compact-lever" data-handle-side="${side}"
    >${[
      plateAndLever(plate, lineAt(x, leverY, x + reach, leverY), profile),
      html`<ellipse cx="${x}" cy="${roseY}" rx="1.1" ry="1.3" fill="#050607" ${inked('#8B929C', 0.35)} />`,
    ]}</g
  >`;
}

/**
 * The plate is listed first so that the lever is painted over it.
 */
const plateAndLever = (plate: ProductVisualBox, lever: Html, profile: number): Html[] => [
  html`<rect ${rectAt(plate)} rx="${clamp(0.18 * profile, 1.2, 2.4)}" fill="#171A1F" ${inked('#68717C', 0.5)} />`,
  html`<line ${lever} ${inked('#0B0D10', clamp(0.27 * profile, 1.5, 2.8))} stroke-linecap="round" />`,
];
