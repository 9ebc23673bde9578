/*
 * Draws what fills a pane: a rectangle painted with the plank or glass gradient, then grain and
 * joints, or a glow and reflections, on top of it. The context's wholePlankFill makes that choice,
 * and its value is also the direction of the planks. The box is in drawing units, while the sizes
 * in centimetres serve only to place the joints.
 */
import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';
import { WINDOW_DETAIL_STROKES } from '@/lib/diagrams/technical-drawing';
import type { PlankOrientation } from '@/lib/engine/types';
import { html, type Html } from '../html';
import type { PieceDrawingContext } from './drawing-context';
import { glassLights } from './glass-lights';
import { plankJoints, woodGrainSurface } from './plank-surface';
import { inked, lineAt, rectAt } from './shapes';

/** A pane of glass, or the planks that fill it; its size in centimetres says where the planks meet. */
export function panelSurface(
  context: PieceDrawingContext,
  box: ProductVisualBox,
  widthCm: number,
  heightCm: number,
  kind: 'leaf' | 'fixed' = 'leaf',
): Html {
  // Planks need their measure across the run: on a pane of 90 × 200 cm vertical planks get 90,
  // horizontal ones 200. The rectangle comes first because SVG paints later elements over earlier
  // ones.
  const { ids, scene, finish, wholePlankFill } = context;
  const paint = wholePlankFill ? ids.panel : ids.glass;
  const opacity = wholePlankFill ? 1 : Math.max(0.72, scene.glass.opacity);
  const edge = inked(finish.edge, WINDOW_DETAIL_STROKES.leaf);
  return html`<g data-pdf-panel="${kind}"
    >${[
      html`<rect ${rectAt(box)} fill="url(#${paint})" fill-opacity="${opacity}" ${edge} />`,
      wholePlankFill
        ? planks(context, box, wholePlankFill, wholePlankFill === 'vertical' ? widthCm : heightCm)
        : reflections(context, box),
    ]}</g
  >`;
}

function planks({ plankFinish }: PieceDrawingContext, box: ProductVisualBox, run: PlankOrientation, measure: number) {
  return [
    woodGrainSurface(box, run, plankFinish.edge),
    plankJoints(box, run, measure, inked(plankFinish.edge, 0.55, 0.78)),
  ];
}

/**
 * Places are shares of the pane: with x 10 and width 100, x(0.57) is 67. The curve runs down, and
 * the way back returns to its start, which closes a thin sliver. Radii stay at 1 or more even when
 * the pane has no room left.
 */
function reflections({ ids, scene }: PieceDrawingContext, box: ProductVisualBox): Html[] {
  const lights = glassLights(scene.glass.type);
  const x = (share: number) => box.x + box.width * share;
  const y = (share: number) => box.y + box.height * share;
  const at = (across: number, down: number) => `${x(across)} ${y(down)}`;
  const curve = `M${at(0.08, 0.06)}C${at(0.2, 0.18)} ${at(0.27, 0.62)} ${at(0.16, 0.94)}`;
  const back = `L${at(0.04, 0.94)}C${at(0.13, 0.58)} ${at(0.1, 0.2)} ${at(0.08, 0.06)}Z`;
  const white = inked('#FFFFFF', 0.9, scene.glass.texture === 'frosted' ? 0.05 : 0.21);
  return [
    html`<ellipse
      data-pdf-glass-light="ambient"
      cx="${x(0.57)}"
      cy="${y(0.42)}"
      rx="${Math.max(1, box.width * 0.4)}"
      ry="${Math.max(1, box.height * 0.38)}"
      fill="url(#${ids.glow})"
      opacity="${lights.ambient}"
    />`,
    html`<path
      data-pdf-glass-reflection="primary"
      d="${curve}${back}"
      fill="#FFFFFF"
      opacity="${lights.reflection}"
    />`,
    html`<line
      data-pdf-glass-reflection="vertical"
      ${lineAt(x(0.24), y(0.16), x(0.24), y(0.82))}
      ${white}
      stroke-linecap="round"
    />`,
  ];
}
