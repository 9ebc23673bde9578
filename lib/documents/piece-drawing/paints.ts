/*
 * Builds the defs block that the rest of a drawing paints with: gradients for aluminium, glass,
 * glow and planks, and the arrowhead markers. Shapes elsewhere point to these by url(#id) with ids
 * from the same context, so the block has to stand in the same document as its users.
 */
import { html, type Html } from '../html';
import type { PieceDrawingContext } from './drawing-context';
import { glassLights } from './glass-lights';
import { stop } from './gradient-stop';

/** Gradients and arrowheads of one drawing. */
export function paintDefinitions(context: PieceDrawingContext): Html {
  // A soft or matte finish starts from its plain fill at full opacity instead of the highlight at
  // 0.48. Soft also ends in the fill, so its four stops share one colour and the bar looks flat;
  // matte still ends in the edge colour. When both are set, soft decides the last stop. The middle
  // of the glass never drops below 0.72: an opacity of 0.4 is drawn as 0.72.
  const { ids, scene, finish, soft, matte, plankFinish } = context;
  const { glass } = scene;
  const flatStart = soft || matte;
  return html`<defs
    >${[
      html`<linearGradient id="${ids.aluminum}" x1="0%" y1="0%" x2="100%" y2="100%"
        >${[
          stop(0, flatStart ? finish.fill : finish.highlight, flatStart ? 1 : 0.48),
          stop(30, finish.fill),
          stop(82, finish.fill),
          stop(100, soft ? finish.fill : finish.edge, soft ? 1 : matte ? 0.72 : 0.62),
        ]}</linearGradient
      >`,
      html`<linearGradient id="${ids.glass}" x1="0%" y1="0%" x2="0%" y2="100%"
        >${[
          stop(0, glass.stroke, 0.92),
          stop(14, glass.fill, 0.96),
          stop(64, glass.fill, Math.max(0.72, glass.opacity)),
          stop(100, glass.stroke, 0.94),
        ]}</linearGradient
      >`,
      html`<radialGradient id="${ids.glow}" cx="50%" cy="42%" r="52%" fx="42%" fy="34%"
        >${[
          stop(0, '#FFFFFF', glassLights(glass.type).glow),
          stop(46, glass.fill, 0.12),
          stop(100, glass.stroke, 0),
        ]}</radialGradient
      >`,
      html`<linearGradient id="${ids.panel}" x1="0%" y1="0%" x2="100%" y2="0%"
        >${[
          stop(0, plankFinish.edge, 0.72),
          stop(12, plankFinish.fill),
          stop(72, plankFinish.fill),
          stop(100, plankFinish.edge, 0.82),
        ]}</linearGradient
      >`,
      marker(ids.arrowLeft, 0, html`<path d="M6 0L0 3L6 6" fill="none" stroke="#333" stroke-width="0.8" />`),
      marker(ids.arrowRight, 6, html`<path d="M0 0L6 3L0 6" fill="none" stroke="#333" stroke-width="0.8" />`),
      marker(ids.moveArrow, 5, html`<path d="M0 0L6 3L0 6Z" fill="${finish.edge}" />`),
    ]}</defs
  >`;
}

/** An arrowhead 6 units long that turns with its line, whose end lies at `tip`. */
const marker = (id: string, tip: number, shape: Html): Html =>
  html`<marker id="${id}" markerWidth="6" markerHeight="6" refX="${tip}" refY="3" orient="auto">${shape}</marker>`;
