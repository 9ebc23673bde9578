import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';
import { getProductVisualGlassAppearance } from '@/lib/diagrams/glass-appearance';
import type { DoorInternalFrame, InternalFrameProfile } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import { clamp } from '@/lib/records/clamp';
import { DEFAULT_ALUMINUM_FINISHES } from '@/lib/settings/finishes';
import { html, type Html } from '../html';
import { grown, inked, rectAt } from './shapes';

/** Drawn width of the profile, in thicknesses of a door's bar accessories, and its bounds. */
const PROFILE_WIDTHS: Readonly<Record<InternalFrameProfile, [share: number, min: number, max: number]>> = {
  pilastra_ventana: [1.4, 3.2, 8],
  intermedio: [1, 2.8, 6],
  barrotillo: [0.72, 2.2, 4.8],
};

/** A small framed light in a door leaf, kept inside the pane however it is turned. */
export function internalFrame(
  frame: DoorInternalFrame,
  pane: ProductVisualBox,
  { ancho, alto, hojas }: Pick<QuotePiece, 'ancho' | 'alto' | 'hojas'>,
  thickness: number,
): Html {
  const leafWidthCm = Math.max(1, ancho / Math.max(1, hojas));
  const width = clamp((pane.width * frame.widthCm) / leafWidthCm, 4, 0.96 * pane.width);
  const height = clamp((pane.height * frame.heightCm) / Math.max(1, alto), 4, 0.96 * pane.height);
  const angle = (frame.rotationDeg * Math.PI) / 180;
  const [across, down] = [Math.abs(Math.cos(angle)), Math.abs(Math.sin(angle))];
  const reachX = (across * width + down * height) / 2;
  const reachY = (down * width + across * height) / 2;
  const x = clamp(pane.x + pane.width * frame.xRatio, pane.x + reachX, pane.x + pane.width - reachX);
  const y = clamp(pane.y + pane.height * frame.yRatio, pane.y + reachY, pane.y + pane.height - reachY);

  const box = { x: x - width / 2, y: y - height / 2, width, height };
  const [share, min, max] = PROFILE_WIDTHS[frame.profile];
  const profile = clamp(share * thickness, min, max);
  const colour = DEFAULT_ALUMINUM_FINISHES.find(({ id }) => id === frame.finishId)?.renderHex ?? '#BFC2C3';
  const glass = getProductVisualGlassAppearance(frame.glassType);
  const inner = grown(box, -0.6 * profile);
  const innerBox = { ...inner, width: Math.max(1, inner.width), height: Math.max(1, inner.height) };
  return html`<g
    data-pdf-door-internal-frame="${frame.id}"
    data-internal-frame-profile="${frame.profile}"
    data-internal-frame-glass="${frame.glassType}"
    transform="rotate(${frame.rotationDeg} ${x} ${y})"
    >${[
      html`<rect ${rectAt(box)} fill="${glass.fill}" fill-opacity="${glass.opacity}" ${inked(glass.stroke, 0.55)} />`,
      html`<rect ${rectAt(box)} fill="none" ${inked('#020617', profile + 1.1, 0.18)} />`,
      html`<rect ${rectAt(box)} fill="none" ${inked(colour, profile)} />`,
      frame.profile === 'pilastra_ventana' &&
        html`<rect ${rectAt(innerBox)} fill="none" ${inked(colour, Math.max(0.8, 0.22 * profile), 0.78)} />`,
    ]}</g
  >`;
}
