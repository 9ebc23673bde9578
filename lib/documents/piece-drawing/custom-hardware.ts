/*
 * Chooses and draws the hardware of one leaf from its slot in the layout. A sliding leaf with a
 * handle side gets a sliding handle and nothing else. Other leaves get a hinged handle if one can
 * be placed, and the swinging leaves of a door also get hinges and perhaps a lock.
 */
import { customHingedHandle } from '@/lib/diagrams/custom-hinged-handle';
import type { CustomHardwareSlot } from '@/lib/diagrams/custom-layout-types';
import { html, type Html, type HtmlValue } from '../html';
import { doorLockset } from './door-lockset';
import { leafHinges } from './leaf-hinges';
import { inked, lineAt, rectAt } from './shapes';
import { slidingHandle } from './sliding-handle';

/** Handle, hinges and lock of one leaf of a custom-line piece. */
export function customHardware(slot: CustomHardwareSlot, leafCount: number, isDoor: boolean): HtmlValue {
  const { id, index, role, handleSide } = slot;
  const leaf = { box: slot, verticalProfileSize: slot.sash };
  if (role === 'corrediza' && handleSide) {
    return slidingHandle({ ...leaf, handleSide }, html`data-custom-pdf-sliding-handle="${id}"`);
  }
  // Only the last of several leaves hinges on the right: of two, leaf 0 on the left and leaf 1 on
  // the right. A single leaf hinges on the left. The lockset goes to leaf 0 alone, so a pair of
  // doors shows one.
  const hingeEdge = leafCount > 1 && index === leafCount - 1 ? 'right' : 'left';
  return [
    hingedHandle(slot),
    isDoor &&
      role === 'abatible' && [
        leafHinges(leaf, hingeEdge, slot, 'door'),
        index === 0 && doorLockset(leaf, 'left', slot),
      ],
  ];
}

function hingedHandle(slot: CustomHardwareSlot): Html | null {
  const handle = customHingedHandle(slot, { thinnest: 3.2, shortest: 14, longest: 29 });
  // Not every slot yields a handle, and then nothing is drawn for it.
  if (!handle) return null;
  const { plate, lever, leverWidth, cornerRadius } = handle;
  const leverLine = lineAt(lever.x1, lever.y1, lever.x2, lever.y2);
  return html`<g data-custom-pdf-hinged-handle="${slot.id}" data-handle-position="${slot.hingedHandlePlacement}"
    >${[
      html`<rect ${rectAt(plate)} rx="${cornerRadius}" fill="#15191E" ${inked('#68717C', 0.55)} />`,
      html`<line ${leverLine} ${inked('#0B0D10', leverWidth)} stroke-linecap="round" />`,
    ]}</g
  >`;
}
