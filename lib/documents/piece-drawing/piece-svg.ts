/*
 * Turns a quoted piece into a row of one or two captioned SVG views. A piece with a custom line
 * bundle is handed to customPieceSvg; for others one context is built and passed to the parts that
 * draw frame, fixed panels, leaves and dimensions. The open view reuses the finished closed markup
 * under changed ids, hides its closed leaves by CSS and adds the opened ones.
 */
import type { ProductVisualGeometry } from '@/lib/diagrams/geometry-types';
import { DEFAULT_MEASUREMENT_PREFERENCES } from '@/lib/localization/measurement';
import type { AppLanguage, MeasurementPreferences } from '@/lib/localization/types';
import { resolvePieceAluminumColor } from '@/lib/quote/piece-finish';
import type { QuotePiece } from '@/lib/quote/types';
import { Html, html } from '../html';
import { customPieceSvg } from './custom-piece';
import { pieceDimensions } from './dimensions';
import { createPieceDrawingContext, type PieceDrawingContext } from './drawing-context';
import { fixedPanels } from './fixed-panel';
import { pieceFrame } from './frame';
import { drawnLeaves, pieceLeaf } from './leaf';
import { openView } from './open-view';
import { paintDefinitions } from './paints';
import { bottom, right } from './shapes';
import { slidingHandle } from './sliding-handle';

/** In CSS pixels. A tall piece leaves room for its lists. */
const TALLEST = 328;

/** One piece as documents print it: closed and, when a leaf can move, open beside it. */
export function buildPieceSvg(
  piece: QuotePiece,
  quotationFinish = 'natural',
  language: AppLanguage = 'es',
  preferences: MeasurementPreferences = DEFAULT_MEASUREMENT_PREFERENCES,
  tallest = TALLEST,
): Html {
  if (piece.customLineBundle) {
    return customPieceSvg(piece, piece.customLineBundle, quotationFinish, language, preferences);
  }
  const context = createPieceDrawingContext(piece, resolvePieceAluminumColor(piece, quotationFinish));
  // The order is that of painting: leaves cover the frame, and dimensions lie on top. This markup
  // is kept in a variable because both views contain it.
  const closed = html`${[
    paintDefinitions(context),
    html`<g data-shared-visual-geometry="${context.geometry.version}"
      >${[
        pieceFrame(context),
        fixedPanels(context, language, preferences),
        closedLeaves(context),
        pieceDimensions(context, language, preferences),
      ]}</g
    >`,
  ]}`;
  const canOpen = context.scene.leaves.some((leaf) => leaf.motion.canAnimate);
  const shownAs = (pose: Pose, content: Html) => drawing(context.geometry, pose, tallest, content);
  return html`<div
    style="display:flex;flex-wrap:nowrap;align-items:flex-start;gap:4px;max-width:540px;margin:3px auto 7px;break-inside:avoid"
  >
    ${[
      view('VISTA CERRADA', shownAs('closed', closed)),
      canOpen && view('VISTA ABIERTA · SENTIDO DE MOVIMIENTO', shownAs('open', openPose(context, closed))),
    ]}
  </div>`;
}

/** A handle that a leaf in front hides is drawn once more, over all leaves. */
function closedLeaves(context: PieceDrawingContext): Html {
  // The second pass repeats the sliding handles under an attribute of their own, so that they can
  // be told apart from those drawn with the leaves.
  const leaves = drawnLeaves(context);
  return html`<g data-pdf-closed-leaves="true"
    >${[
      leaves.map((leaf) => pieceLeaf(context, leaf)),
      leaves.map((leaf) => slidingHandle(leaf, html`data-pdf-sliding-handle-overlay="${leaf.index}"`)),
    ]}</g
  >`;
}

/** The closed drawing under ids of its own. Its leaves are hidden, and shown again where they move to. */
function openPose(context: PieceDrawingContext, closed: Html): Html {
  const { token } = context;
  // Replacing the token in the finished text changes ids and their references together: t1 becomes
  // t1-open in both. An id without the token would occur twice on the page. The opened leaves are
  // joined before the replacement so that they find the renamed gradients.
  const drawn = html`${[closed, openView(context)]}`.text.replaceAll(token, `${token}-open`);
  // The text is already escaped markup, hence the new Html around it. The class in the selector,
  // which the svg of this pose carries, keeps closed views on the same page unaffected.
  return html`<style>
      .pdf-open-pose [data-pdf-closed-leaves] {
        display: none;
      }</style
    >${new Html(drawn)}`;
}

const view = (caption: string, picture: Html): Html =>
  html`<div style="flex:1 1 0;min-width:0;text-align:center">
    <div style="font-size:8px;font-weight:bold;margin-bottom:2px">${caption}</div>
    ${picture}
  </div>`;

type Pose = 'closed' | 'open';

/** Two views side by side fill the width of a page. */
function drawing(geometry: ProductVisualGeometry, pose: Pose, tallest: number, content: Html): Html {
  // The view box covers the frame and its dimension lines with a margin of 7, plus some room for
  // the labels. The minimum of 1 keeps the aspect from dividing by zero.
  const { frame, dimensions } = geometry;
  const left = Math.min(frame.x, dimensions.width.x1) - 7;
  const top = Math.min(frame.y, dimensions.height.y1) - 7;
  const width = Math.max(1, Math.max(right(frame), dimensions.height.labelX + 8, dimensions.width.x2) + 7 - left);
  const height = Math.max(1, Math.max(bottom(frame), dimensions.width.labelY + 5, dimensions.height.y2) + 7 - top);
  const aspect = height / width;
  // With 328 as the limit, an aspect of 2 gives 164 × 328 and one of 0.5 gives 268 × 134.
  const shownWidth = Math.round(Math.min(268, tallest / Math.max(0.3, aspect)));
  return html`<svg
    xmlns="http://www.w3.org/2000/svg"
    class="pdf-${pose}-pose"
    data-pdf-pose="${pose}"
    viewBox="${left} ${top} ${width} ${height}"
    width="${shownWidth}"
    height="${Math.round(shownWidth * aspect)}"
    style="display:block;max-width:100%;margin:0 auto;overflow:visible"
  >
    ${content}
  </svg>`;
}
