/*
 * Draws the accessories of one door leaf as a single SVG group. The accessories are stored for the
 * whole piece, each with the index of its leaf, so the layer is called per leaf and picks out its
 * own. Placements become positions within the leaf's glass box. Bars and handles are drawn
 * horizontally there, and their group is then rotated about the placed point, so all their
 * measurements are along and across the bar, not the page.
 */
import { boxAround } from '@/lib/diagrams/boxes';
import { accessoryThickness, placeAccessoryBar, type TurnedBar } from '@/lib/diagrams/door-accessory-boxes';
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { doorAccessoryColor, isSwingDoorProduct, normalizeDoorAccessories } from '@/lib/engine/door-accessories';
import type { DoorAccessoryPlacement, DoorBarAccessory, DoorHandle } from '@/lib/engine/types';
import { clamp } from '@/lib/records/clamp';
import { html, type Html } from '../html';
import { internalFrame } from './door-internal-frame';
import type { PieceDrawingContext } from './drawing-context';
import { inked, lineAt, rectAt, right } from './shapes';

/** Sill plates, adapters, handles and small framed lights, where the user placed them on the leaf. */
export function pdfDoorAccessoryLayer({ piece }: PieceDrawingContext, leaf: ProductVisualGeometryLeaf): Html | null {
  // A piece that was a door before may still carry its accessories.
  if (!isSwingDoorProduct(piece.producto)) return null;
  const { solera, adaptador, handles, internalFrames } = normalizeDoorAccessories(piece.doorAccessories);
  const pane = leaf.glassBox;
  // One thickness, taken from the pane, serves plates, adapters and handles, so they keep their
  // proportions to each other.
  const thickness = accessoryThickness(pane);
  const here = <T extends { leafIndex: number }>(list: readonly T[]) =>
    list.filter(({ leafIndex }) => leafIndex === leaf.index);
  // A kind that is switched off draws nothing, even if it still has placements. All bars of one
  // kind share a finish, whereas each handle has its own.
  const bars = (kind: 'solera' | 'adaptador', accessory: DoorBarAccessory) =>
    accessory.enabled
      ? here(accessory.placements).map((bar) => accessoryBar(kind, bar, accessory.finishId, pane, thickness))
      : [];
  // Later entries cover earlier ones: where they overlap, a handle lies over an adapter, and an
  // adapter over a sill plate.
  const drawn = [
    ...bars('solera', solera),
    ...bars('adaptador', adaptador),
    ...here(handles).map((handle) => pullHandle(handle, pane, thickness)),
    ...here(internalFrames).map((frame) => internalFrame(frame, pane, piece)),
  ];
  // A leaf without accessories gives null, not an empty group.
  return drawn.length > 0 ? html`<g data-pdf-door-design-accessories="${leaf.index}">${drawn}</g>` : null;
}

/** Accessories are drawn lying and then turned. */
const turn = ({ x, y, degrees }: TurnedBar): Html => html`transform="rotate(${degrees} ${x} ${y})"`;

function accessoryBar(
  kind: 'solera' | 'adaptador',
  placement: DoorAccessoryPlacement,
  finishId: string,
  pane: ProductVisualBox,
  thickness: number,
): Html {
  const placed = placeAccessoryBar(placement, pane);
  const bar = boxAround(placed.x, placed.y, placed.length, thickness);
  const adapter = kind === 'adaptador';
  const radius = adapter ? 0.3 * thickness : 0.6;
  const outline = inked('#515860', adapter ? 0.8 : 0.45);
  const lightY = bar.y + 0.28 * thickness;
  // The shadow is moved before the group is turned, so its offset turns too: right and down on a
  // lying bar, left and down on one turned by 90 degrees. Only adapters use it.
  const shadow = rectAt({ ...bar, x: bar.x + 1.1, y: bar.y + 1.1 });
  return html`<g data-pdf-door-accessory="${kind}" data-door-accessory-id="${placement.id}" ${turn(placed)}
    >${[
      adapter && html`<rect ${shadow} rx="${0.28 * thickness}" fill="#050607" opacity="0.28" />`,
      html`<rect ${rectAt(bar)} rx="${radius}" fill="${doorAccessoryColor(finishId)}" ${outline} />`,
      html`<line ${lineAt(bar.x, lightY, right(bar), lightY)} ${inked('#FFFFFF', 0.45, adapter ? 0.58 : 0.32)} />`,
    ]}</g
  >`;
}

function pullHandle(handle: DoorHandle, pane: ProductVisualBox, thickness: number): Html {
  const placed = placeAccessoryBar(handle, pane);
  const { x, y, length } = placed;
  // A thickness of 5 gives a width of 3.6, and one of 2 would give 1.44 and is raised to 2.3. The
  // limits keep the handle visible on small panes and slim on large ones.
  const width = clamp(0.72 * thickness, 2.3, 4.8);
  const colour = doorAccessoryColor(handle.finishId);
  const grip = lineAt(x - length / 2, y, x + length / 2, y);
  // A short stroke across the grip, 1.8 widths long. The posts stand one width in from the ends:
  // with x at 50, a length of 40 and a width of 3, the grip runs from 30 to 70 and the posts are
  // at 33 and 67.
  const post = (postX: number) =>
    html`<line
      ${lineAt(postX, y - 0.9 * width, postX, y + 0.9 * width)}
      ${inked(colour, Math.max(1.4, 0.44 * width))}
    />`;
  // The dark line comes first and is 1.5 wider than the grip, so 0.75 of it shows on either side
  // as a soft outline. The round line ends are set on the group and inherited by its lines.
  return html`<g
    data-pdf-door-accessory="jaladera_h"
    data-door-accessory-id="${handle.id}"
    ${turn(placed)}
    stroke-linecap="round"
    >${[
      html`<line ${grip} ${inked('#050607', width + 1.5, 0.32)} />`,
      html`<line ${grip} ${inked(colour, width)} />`,
      post(x - length / 2 + width),
      post(x + length / 2 - width),
    ]}</g
  >`;
}
