/*
 * Draws the frame in four layers, each painted over the last: the bars, the lines of their inner
 * edges, the track rails and the corner joints. All of them are measured from the same frame box
 * and frameInset of the geometry. A portal has no bottom bar, so every layer asks isPortal and
 * leaves out what would lie on the floor.
 */
import { buildProductVisualMiterCuts } from '@/lib/diagrams/profile-shapes';
import type { ProductVisualFamily } from '@/lib/diagrams/types';
import { html, type Html, type HtmlValue } from '../html';
import type { PieceDrawingContext } from './drawing-context';
import { miterLines } from './miter-lines';
import { bottom, inked, lineAt, right } from './shapes';

/** The frame around all leaves; that of a door stands open at the floor. */
export function pieceFrame(context: PieceDrawingContext): HtmlValue {
  return [frameBars(context), reveal(context), trackRails(context), frameMiters(context)];
}

/**
 * Decides in one place whether the frame is open below; the path, the reveal, the rails and the
 * miters must agree on it.
 */
const isPortal = ({ scene }: PieceDrawingContext) => scene.frameType === 'portal';

function frameBars(context: PieceDrawingContext): Html {
  const { finish, ids, geometry } = context;
  const { frame, frameInset } = geometry;
  const [left, top, end, floor] = [frame.x, frame.y, right(frame), bottom(frame)];
  // The path starts at the floor on the left and runs up, across and down again, so that leaving
  // out the closing Z leaves just the bottom side open.
  const path = `M${left} ${floor}L${left} ${top}L${end} ${top}L${end} ${floor}${isPortal(context) ? '' : 'Z'}`;
  // Strokes are centred on the path, so twice the inset makes the bar reach frameInset inwards,
  // and as far outwards. An inset of 6 gives a bar of 12, a shadow of 13.5, a fill of 8.16 and a
  // dark core of 3.84; the gradient stays visible as a band of 1.92 along both edges.
  const width = Math.max(2.4, 2 * frameInset);
  return html`<g fill="none"
    >${[
      html`<path d="${path}" transform="translate(2.2 2.8)" ${inked('#020617', width + 1.5, 0.14)} />`,
      html`<path d="${path}" stroke-linejoin="miter" ${inked(`url(#${ids.aluminum})`, width)} />`,
      html`<path d="${path}" ${inked(finish.fill, Math.max(1.6, 0.68 * width), 0.82)} />`,
      html`<path d="${path}" ${inked(finish.edge, Math.max(0.9, 0.32 * width), 0.72)} />`,
    ]}</g
  >`;
}

/**
 * Families whose inner edge is drawn further in, at 0.64 of the inset instead of 0.54.
 */
const DEEP_REVEALS: readonly ProductVisualFamily[] = ['european', 'serie1400', 'serie1400_monumental'];

/** The inner edges of the frame: dark above and on the left, where no light falls. */
function reveal(context: PieceDrawingContext): Html {
  const { finish, geometry, scene, profileStyle } = context;
  const { frame, frameInset } = geometry;
  const { family } = scene.visualStyle;
  // With a frameInset of 10 the lines lie 6.4 or 5.4 inside the frame box, which is still on the
  // bar. A profile with steps gets heavier and stronger lines in the same places.
  const inset = frameInset * (DEEP_REVEALS.includes(family) ? 0.64 : 0.54);
  const [left, top, end, floor] = [frame.x + inset, frame.y + inset, right(frame) - inset, bottom(frame) - inset];
  const stepped = profileStyle.steps > 0;
  const light = inked(finish.highlight, stepped ? 0.9 : 0.52, 0.34);
  return html`<g data-pdf-frame-reveal="${family}" stroke-linecap="round"
    >${[
      html`<line ${lineAt(left, top, end, top)} ${inked(finish.edge, stepped ? 1.45 : 0.72, stepped ? 0.58 : 0.32)} />`,
      html`<line
        ${lineAt(left, top, left, floor)}
        ${inked(finish.edge, stepped ? 1.35 : 0.68, stepped ? 0.52 : 0.28)}
      />`,
      html`<line ${lineAt(end, top, end, floor)} ${light} />`,
      !isPortal(context) && html`<line ${lineAt(left, floor, end, floor)} ${light} />`,
    ]}</g
  >`;
}

/** The rails that sliding leaves run on. */
function trackRails(context: PieceDrawingContext): Html[] {
  const { finish, geometry, scene } = context;
  const { frame, frameInset } = geometry;
  const { trackCount } = scene.visualStyle;
  // A single track needs no rails, and a portal has no bottom bar to carry them.
  if (trackCount < 2 || isPortal(context)) return [];
  const from = frame.x + frameInset / 2;
  const to = right(frame) - frameInset / 2;
  return Array.from({ length: trackCount }, (_, track) => {
    const y = bottom(frame) - frameInset + (frameInset * (track + 1)) / (trackCount + 1);
    return html`<g data-pdf-track-rail="${track}"
      >${[
        html`<line ${lineAt(from, y, to, y)} ${inked(finish.edge, 0.72, 0.72)} />`,
        html`<line ${lineAt(from, y - 0.55, to, y - 0.55)} ${inked(finish.highlight, 0.32, 0.42)} />`,
      ]}</g
    >`;
  });
}

/**
 * The same inset is passed for every side, so the cuts suit bars of equal width. The lower corners
 * are cut only where there is a bottom bar to meet.
 */
function frameMiters(context: PieceDrawingContext): Html | null {
  const { finish, geometry, scene } = context;
  if (!scene.frameMiter45) return null;
  const cuts = buildProductVisualMiterCuts({
    box: geometry.frame,
    verticalProfileSize: geometry.frameInset,
    topProfileSize: geometry.frameInset,
    bottomProfileSize: geometry.frameInset,
    topMiter45: true,
    bottomMiter45: !isPortal(context),
  });
  return html`<g data-visual-miter="45">${miterLines(cuts, inked(finish.edge, 1, 0.9))}</g>`;
}
