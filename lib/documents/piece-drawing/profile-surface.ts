/*
 * Draws a metal bar as a stack of layers: shadow, body, inner shell, a mark for some families, and
 * step lines. Whether the bar is upright is decided once from its proportions and passed on, so
 * the layers agree on their direction. A bar with mitred ends gets the same stack inside a clip
 * path.
 */
import { lineAlong } from '@/lib/diagrams/boxes';
import type { ProductVisualBox, ProductVisualProfileShape } from '@/lib/diagrams/geometry-types';
import { profileSteps } from '@/lib/diagrams/profile-relief';
import { html, type Html } from '../html';
import type { PieceDrawingContext } from './drawing-context';
import { inked, lineAt, rectAt } from './shapes';

/** A bar of a leaf, cut along its mitres. */
export function pdfProfileShape(
  context: PieceDrawingContext,
  { side, box, clipPoints }: ProductVisualProfileShape,
  name: string,
  clipId: string,
): Html {
  // Without clip points the bar is returned as it is and clipId goes unused. Otherwise the id has
  // to be unique on the page, since url(#…) looks it up there. The clip cuts the shadow too.
  const surface = pdfProfileSurface(context, box, name);
  if (!clipPoints) return surface;
  const outline = clipPoints.map(({ x, y }) => `${x},${y}`).join(' ');
  const clip = html`<clipPath id="${clipId}"><polygon points="${outline}" /></clipPath>`;
  return html`<g data-pdf-clipped-profile="${side}">${clip}<g clip-path="url(#${clipId})">${surface}</g></g>`;
}

/** One bar with its shadow, its body and the lines that its section shows along it. */
export function pdfProfileSurface(context: PieceDrawingContext, box: ProductVisualBox, name: string): Html {
  const { family } = context.scene.visualStyle;
  // A bar 10 wide counts as upright above a height of 13.5; a square one counts as lying.
  const upright = box.height > 1.35 * box.width;
  return html`<g data-pdf-profile="${name}" data-pdf-profile-family="${family}"
    >${[
      shadow(context, box),
      body(context, box),
      innerShell(context, box, upright),
      familyMark(context, box, upright),
      stepLines(context, box, upright),
    ]}</g
  >`;
}

function shadow({ white, soft, profileStyle: { steps } }: PieceDrawingContext, box: ProductVisualBox): Html {
  // Only x and y are replaced in the spread below, so the shadow keeps the size of the bar. For
  // the opacity white is tested first and wins over soft and over steps.
  const moved = steps > 0 ? { x: box.x + 1.35, y: box.y + 1.55 } : { x: box.x + 0.75, y: box.y + 0.95 };
  const opacity = white ? 0.06 : soft ? 0.1 : steps > 0 ? 0.23 : 0.15;
  return html`<rect ${rectAt({ ...box, ...moved })} rx="0.75" fill="#020617" opacity="${opacity}" />`;
}

function body({ ids, finish, white }: PieceDrawingContext, box: ProductVisualBox): Html {
  const outline = inked(finish.edge, white ? 0.42 : 0.62);
  return html`<rect ${rectAt(box)} rx="0.7" fill="url(#${ids.aluminum})" ${outline} />`;
}

function innerShell({ finish, white, profileStyle }: PieceDrawingContext, box: ProductVisualBox, upright: boolean) {
  const { shellInset, relief, steps } = profileStyle;
  // The inset is at most 22% of the thinner side: a shellInset of 2 on a bar 5 thick becomes 1.1
  // and leaves a shell of 2.8. The minimum of 0.7 keeps the shell visible on very thin bars.
  const inset = Math.min(shellInset, 0.22 * Math.max(1, Math.min(box.width, box.height)));
  const shell = {
    x: box.x + inset,
    y: box.y + inset,
    width: Math.max(0.7, box.width - 2 * inset),
    height: Math.max(0.7, box.height - 2 * inset),
  };
  const ink = inked(upright ? finish.highlight : finish.edge, steps > 0 ? 0.52 : 0.34, white ? 0.34 : relief);
  return html`<rect data-pdf-profile-inner-shell="true" ${rectAt(shell)} rx="0.35" fill="none" ${ink} />`;
}

/** The broad face of heavy doors, the middle line of series 1400. */
function familyMark(
  { scene, finish, profileStyle }: PieceDrawingContext,
  box: ProductVisualBox,
  upright: boolean,
): Html | null {
  // This family returns early, so it gets the centre line and never the band, even if its style is
  // monumental.
  if (scene.visualStyle.family === 'serie1400') {
    const ink = inked(finish.edge, 0.52, 0.28);
    return html`<line data-pdf-serie1400-center-line="true" ${along(box, upright, 0.5)} ${ink} />`;
  }
  if (!profileStyle.monumental) return null;
  // The band covers the middle 40% across the bar, from 0.3 to 0.7, and stops one unit short of
  // both ends.
  const band = upright
    ? { x: box.x + 0.3 * box.width, y: box.y + 1, width: 0.4 * box.width, height: Math.max(1, box.height - 2) }
    : { x: box.x + 1, y: box.y + 0.3 * box.height, width: Math.max(1, box.width - 2), height: 0.4 * box.height };
  return html`<rect
    data-pdf-monumental-face-band="${upright ? 'vertical' : 'horizontal'}"
    ${rectAt(band)}
    rx="0.45"
    fill="${finish.edge}"
    fill-opacity="0.13"
    ${inked(finish.highlight, 0.32)}
  />`;
}

const stepLines = ({ finish, profileStyle }: PieceDrawingContext, box: ProductVisualBox, upright: boolean): Html[] =>
  profileSteps(profileStyle, upright).map(({ name, fraction, colour, width, opacity }) => {
    // A step names its colour by a key of the finish, so the lines follow the finish of the piece.
    const ink = inked(finish[colour], width, opacity);
    return html`<line data-pdf-profile-step="${name}" ${along(box, upright, fraction)} ${ink} />`;
  });

/**
 * The place is a share across the bar, so 0.5 is its middle line whichever way it runs.
 */
function along(box: ProductVisualBox, upright: boolean, place: number): Html {
  const { x1, y1, x2, y2 } = lineAlong(box, upright, place);
  return lineAt(x1, y1, x2, y2);
}
