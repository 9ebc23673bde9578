import type { CustomHardwareSlot } from '@/lib/diagrams/custom-layout-types';
import { clamp } from '@/lib/records/clamp';
import { html, type Html, type HtmlValue } from '../html';
import { doorLockset } from './door-lockset';
import { leafHinges } from './leaf-hinges';
import { bottom, centreX, inked, lineAt, rectAt, right } from './shapes';
import { slidingHandle } from './sliding-handle';

/** Handle, hinges and lock of one leaf of a custom-line piece. */
export function customHardware(slot: CustomHardwareSlot, leafCount: number, isDoor: boolean): HtmlValue {
  const { id, index, role, handleSide, hingedHandlePlacement } = slot;
  const leaf = { box: slot, verticalProfileSize: slot.sash };
  if (role === 'corrediza' && handleSide) {
    return slidingHandle({ ...leaf, handleSide }, html`data-custom-pdf-sliding-handle="${id}"`);
  }
  const hingeEdge = leafCount > 1 && index === leafCount - 1 ? 'right' : 'left';
  return [
    hingedHandlePlacement && hingedHandle(slot, hingedHandlePlacement),
    isDoor &&
      role === 'abatible' && [
        leafHinges(leaf, hingeEdge, slot, 'door'),
        index === 0 && doorLockset(leaf, 'left', slot),
      ],
  ];
}

function hingedHandle(
  slot: CustomHardwareSlot,
  placement: NonNullable<CustomHardwareSlot['hingedHandlePlacement']>,
): Html {
  const { sash } = slot;
  const centred = placement === 'top_center' || placement === 'bottom_center';
  const width = centred ? clamp(0.24 * slot.width, 14, 28) : clamp(0.58 * sash, 3.2, 7.4);
  const height = centred ? clamp(0.62 * sash, 3.2, 7) : clamp(0.16 * slot.height, 14, 29);
  const x = {
    right: right(slot) - 0.54 * sash,
    left: slot.x + 0.54 * sash,
    top_center: centreX(slot),
    bottom_center: centreX(slot),
  }[placement];
  const middle = slot.y + 0.49 * slot.height;
  const y = {
    right: middle,
    left: middle,
    top_center: slot.y + 0.62 * sash,
    bottom_center: bottom(slot) - 0.62 * sash,
  }[placement];
  const smaller = Math.min(width, height);
  const [reachX, reachY] = centred ? [0.28 * width, 0.16 * height] : [0.16 * width, 0.28 * height];
  const plate = rectAt({ x: x - width / 2, y: y - height / 2, width, height });
  const lever = lineAt(x - reachX, y - reachY, x + reachX, y + reachY);
  return html`<g data-custom-pdf-hinged-handle="${slot.id}" data-handle-position="${placement}"
    >${[
      html`<rect ${plate} rx="${0.45 * smaller}" fill="#15191E" ${inked('#68717C', 0.55)} />`,
      html`<line ${lever} ${inked('#0B0D10', Math.max(1, 0.28 * smaller))} stroke-linecap="round" />`,
    ]}</g
  >`;
}
