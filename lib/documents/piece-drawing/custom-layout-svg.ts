/*
 * Turns a finished layout of rectangles, lines and texts into one SVG. The layout says only
 * colours, not materials: rectSvg recognises glass and aluminium by comparing a rectangle's
 * colours with those of the paint. Gradients, reflections and profile edges therefore appear only
 * if the layout was built with the very colours that the paint carries. The shapes keep the order
 * of the layout, and the hardware comes last, on top of them.
 */
import { insetBox } from '@/lib/diagrams/boxes';
import type { CustomRenderLayoutV2, CustomRenderPrimitive, CustomSvgPaint } from '@/lib/diagrams/custom-layout-types';
import { html, type Html } from '../html';
import { customHardware } from './custom-hardware';
import { stop } from './gradient-stop';
import { plankJoints } from './plank-surface';
import { inked, lineAt, rectAt } from './shapes';

/** The drawing of a custom-line piece; without paints, in the layout's own colours. */
export function customRenderLayoutToSvg(layout: CustomRenderLayoutV2, paint?: CustomSvgPaint): Html {
  const { width, height, primitives, hardwareSlots } = layout;
  // The token becomes part of ids and of url(#...) references, so everything but word characters
  // and hyphens is dropped: "a1-gris mate/6" gives "a1-grismate6". Drawings on one page need
  // different tokens, because a reference finds the first element with its id, which may belong to
  // another drawing.
  const token = paint ? paint.token.replace(/[^\w-]/g, '') : 'custom';
  const ids = { aluminum: `customPdfAluminum-${token}`, glass: `customPdfGlass-${token}` };
  return html`<svg
    xmlns="http://www.w3.org/2000/svg"
    width="${width}"
    height="${height}"
    viewBox="0 0 ${width} ${height}"
  >
    ${[
      paint && paintDefinitions(paint, ids),
      primitives.map((shape) => shapeSvg(shape, paint, ids)),
      hardwareSlots.map((slot) => customHardware(slot, hardwareSlots.length, paint?.frameType === 'portal')),
    ]}
  </svg>`;
}

interface PaintIds {
  aluminum: string;
  glass: string;
}

/**
 * The gradients have no units of their own, so their percentages are measured on the box of each
 * shape that uses them. Each profile thus runs through the whole range from highlight to edge.
 */
function paintDefinitions(paint: CustomSvgPaint, ids: PaintIds): Html {
  const { flat, matte, white, softBrushed, aluminumFill, aluminumEdge, aluminumHighlight } = paint;
  // The order of the tests decides when several flags are set, and it differs between the two
  // lines: white goes before matte at the start, matte before white at the end. A finish both
  // white and matte gets 0.72 and 0.72; one that is only white gets 0.72 and 0.34; flat gives 1
  // and 1 whatever else is set.
  const start = flat ? 1 : white ? 0.72 : matte ? 1 : softBrushed ? 0.26 : 0.48;
  const end = flat ? 1 : matte ? 0.72 : white ? 0.34 : softBrushed ? 0.16 : 0.62;
  return html`<defs
    >${[
      html`<linearGradient id="${ids.aluminum}" x1="0%" y1="0%" x2="100%" y2="100%"
        >${[
          stop(0, flat || matte ? aluminumFill : aluminumHighlight, start),
          stop(30, aluminumFill),
          stop(82, aluminumFill),
          stop(100, flat ? aluminumFill : aluminumEdge, end),
        ]}</linearGradient
      >`,
      html`<linearGradient id="${ids.glass}" x1="0%" y1="0%" x2="0%" y2="100%"
        >${[
          stop(0, paint.glassStroke, 0.92),
          stop(14, paint.glassFill, 0.96),
          stop(64, paint.glassFill, Math.max(0.72, paint.glassOpacity)),
          stop(100, paint.glassStroke, 0.94),
        ]}</linearGradient
      >`,
    ]}</defs
  >`;
}

function shapeSvg(shape: CustomRenderPrimitive, paint: CustomSvgPaint | undefined, ids: PaintIds): Html {
  switch (shape.kind) {
    case 'rect':
      return rectSvg(shape, paint, ids);
    // Upright and lying lines can't take the gradient: it has no extent across them, and they would vanish.
    case 'line':
      return html`<line
        ${lineAt(shape.x1, shape.y1, shape.x2, shape.y2)}
        stroke="${shape.stroke}"
        stroke-width="${shape.strokeWidth}"
      />`;
    case 'polyline':
      // An SVG polyline is filled with black unless told otherwise, hence the fill of "none".
      return html`<polyline
        points="${shape.points}"
        fill="none"
        stroke="${shape.stroke}"
        stroke-width="${shape.strokeWidth}"
      />`;
    case 'text':
      return html`<text
        x="${shape.x}"
        y="${shape.y}"
        fill="${shape.fill}"
        font-size="${shape.fontSize}"
        text-anchor="${shape.anchor ?? 'start'}"
        >${shape.text}</text
      >`;
  }
}

type CustomRect = Extract<CustomRenderPrimitive, { kind: 'rect' }>;

function rectSvg(rect: CustomRect, paint: CustomSvgPaint | undefined, ids: PaintIds): Html {
  // Glass is a rectangle without an outline in the glass colour. Planks share that colour but must
  // look solid, so with planks no rectangle counts as glass: the panes keep their plain fill and
  // get joints instead of a reflection. Without a paint nothing is glass either.
  const isGlass = !paint?.planks && rect.stroke === 'none' && rect.fill === paint?.glassFill;
  // Used for fill and stroke alike. A colour other than the aluminium one is passed through, so
  // without a paint the layout's colours stay.
  const gradientOf = (colour: string) => (colour === paint?.aluminumFill ? `url(#${ids.aluminum})` : colour);
  const fill = isGlass ? `url(#${ids.glass})` : gradientOf(rect.fill);
  return html`<g
    >${[
      html`<rect
        ${rectAt(rect)}
        fill="${fill}"
        stroke="${gradientOf(rect.stroke)}"
        stroke-width="${rect.strokeWidth}"
      />`,
      isGlass && reflection(rect),
      paint?.planks &&
        rect.leaf?.part === 'pane' &&
        plankJoints(rect, paint.planks.run, paint.planks.measure, inked(paint.glassStroke, 0.8)),
      rect.stroke === paint?.aluminumFill && profileEdges(rect, paint.aluminumEdge),
    ]}</g
  >`;
}

/** Without them a white window is lost on the page, and its leaves in its frame. */
const profileEdges = (rect: CustomRect, colour: string): Html[] =>
  [-rect.strokeWidth / 2, rect.strokeWidth / 2].map(
    (inwards) => html`<rect ${rectAt(insetBox(rect, inwards))} fill="none" ${inked(colour, 0.45)} />`,
  );

function reflection({ x, y, width, height }: CustomRect): Html {
  // A point given in fractions of the pane, so that the reflection stretches with it: in a pane of
  // 100 by 200 at the origin, at(0.1, 0.07) is "10 14".
  const at = (across: number, down: number) => `${x + width * across} ${y + height * down}`;
  // One curve runs down from 7% to 92% of the height, and the other returns to the same starting
  // point further left. Together they close a narrow sliver near the left edge.
  const outward = `M${at(0.1, 0.07)}C${at(0.23, 0.2)}, ${at(0.27, 0.66)}, ${at(0.16, 0.92)}`;
  const back = `L${at(0.06, 0.92)}C${at(0.15, 0.58)}, ${at(0.12, 0.2)}, ${at(0.1, 0.07)}Z`;
  return html`<path data-custom-pdf-glass-reflection="true" d="${outward}${back}" fill="#FFFFFF" opacity="0.18" />`;
}
