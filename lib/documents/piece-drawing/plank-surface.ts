/*
 * Draws the wood look shared by whole panels and single sections: faint grain curves, and lines
 * where planks meet. Grain depends on the box alone, while joints are computed in centimetres and
 * converted to the box. Neither paints a background, so callers draw the fill first.
 */
import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';
import { getDuelaJointOffsets } from '@/lib/engine/fill/panel-fill';
import type { PlankOrientation } from '@/lib/engine/types';
import { html, type Html } from '../html';
import { bottom, inked, lineAt, right } from './shapes';

/**
 * Shares across the planks. The bends add at most 0.045, so even the curve at 0.9 stays inside the
 * box.
 */
const GRAIN: readonly { place: number; opacity: number }[] = [
  { place: 0.18, opacity: 0.2 },
  { place: 0.36, opacity: 0.13 },
  { place: 0.57, opacity: 0.2 },
  { place: 0.76, opacity: 0.13 },
  { place: 0.9, opacity: 0.2 },
];

/** Grain along the planks. */
export function woodGrainSurface(box: ProductVisualBox, run: PlankOrientation, colour: string): Html {
  const curves = GRAIN.map(
    ({ place, opacity }) => html`<path d="${grainCurve(box, run, place)}" ${inked(colour, 0.24, opacity)} />`,
  );
  return html`<g data-pdf-wood-grain="${run}" fill="none" stroke-linecap="round">${curves}</g>`;
}

function grainCurve({ x, y, width, height }: ProductVisualBox, run: PlankOrientation, place: number): string {
  if (run === 'vertical') {
    // The two control points pull to opposite sides, which gives a slight S: in a box from 0, 100
    // wide, the place 0.18 starts at 18 and bends towards 22.5, then 14.
    const at = x + width * place;
    const bends = `${at + width * 0.045} ${y + height * 0.28} ${at - width * 0.04} ${y + height * 0.68}`;
    return `M${at} ${y + 1}C${bends} ${at} ${y + height - 1}`;
  }
  const at = y + height * place;
  const bends = `${x + width * 0.28} ${at - height * 0.035} ${x + width * 0.67} ${at + height * 0.04}`;
  return `M${x + 1} ${at}C${bends} ${x + width - 1} ${at}`;
}

/** Where the planks meet; `measure` is the size of the box across them, in centimetres. */
export function plankJoints(box: ProductVisualBox, run: PlankOrientation, measure: number, ink: Html): Html[] {
  return getDuelaJointOffsets(measure).map((offset) => {
    // A joint at 12.5 of 40 cm has the share 0.3125, which is 25 in a box 80 high. The minimum of
    // 1 avoids dividing by zero.
    const share = offset / Math.max(1, measure);
    const x = box.x + box.width * share;
    const y = box.y + box.height * share;
    const joint = run === 'vertical' ? lineAt(x, box.y, x, bottom(box)) : lineAt(box.x, y, right(box), y);
    const axis = run === 'vertical' ? 'x' : 'y';
    return html`<line data-duela-joint="true" data-axis="${axis}" data-joint-offset-cm="${offset}" ${joint} ${ink} />`;
  });
}
