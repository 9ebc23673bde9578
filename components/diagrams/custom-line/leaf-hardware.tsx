/*
 * Draws the fittings of one leaf as part of that leaf's group, so that they move with it. The slot
 * decides whether there is a handle; the look's frame type and the slot's role decide whether the
 * hardware shared with the other renderer is added on top.
 */
import { G, Line, Rect } from 'react-native-svg';
import { customHingedHandle } from '@/lib/diagrams/custom-hinged-handle';
import type { CustomHardwareSlot } from '@/lib/diagrams/custom-layout-types';
import { customLeafMotion } from '@/lib/diagrams/custom-leaf-motion';
import { renderHingedHardware } from '../renderer/hinged-hardware';
import type { DrawnPiece } from './drawn-piece';

/** Handle, hinges and lock of a hinged leaf; a window shows its handle only. */
export function renderLeafHardware({ layout, look }: DrawnPiece, slot: CustomHardwareSlot) {
  // Both tests are needed: an `abatible` leaf counts as a door only when the look's frame is a
  // `portal`.
  const door = look.frameType === 'portal' && slot.role === 'abatible';
  const leaf = { index: slot.index, motion: customLeafMotion(slot, layout) };
  return (
    <>
      {renderHandle(slot)}
      {door && renderHingedHardware({ scene: look, geometry: { leaves: layout.hardwareSlots } }, leaf, slot, slot.sash)}
    </>
  );
}

function renderHandle(slot: CustomHardwareSlot) {
  // The limits are in drawing units, not centimetres. A slot for which no handle comes back draws
  // nothing here.
  const handle = customHingedHandle(slot, { thinnest: 3.4, shortest: 17, longest: 31 });
  if (!handle) return null;
  const { plate, lever, leverWidth, cornerRadius } = handle;
  return (
    <G data-custom-handle={slot.hingedHandlePlacement}>
      <Rect {...plate} rx={cornerRadius} fill="#15191E" stroke="#68717C" strokeWidth={0.58} />
      <Line {...lever} stroke="#0B0D10" strokeWidth={leverWidth} strokeLinecap="round" />
    </G>
  );
}
