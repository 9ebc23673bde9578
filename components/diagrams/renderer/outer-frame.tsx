/*
 * Draws the fixed frame of a piece from its outline and one bar width, together with the details
 * that lie on it. Bars come first, and rails, reveal lines and corner cuts are laid over them. A
 * single test of the frame type decides whether there is a bottom, and the bottom bar, rails,
 * lower reveal line, lower miters and the closing side of the rim all follow it. The rim is a
 * separate function, because it has to be drawn before the piece to lie behind it.
 */
import { G, Line, Path } from 'react-native-svg';
import { insetBox } from '@/lib/diagrams/boxes';
import { buildProductVisualMiterCuts } from '@/lib/diagrams/profile-shapes';
import { renderMiterLines } from './miter-lines';
import { renderProfileRect } from './profile-bar';
import type { RenderContext } from './render-context';

const CORNER_RADIUS = 1.4;

/** The piece's own frame, over its leaves. A door frame has no bottom bar. */
export function renderOuterFrame(context: RenderContext) {
  const { frame, frameInset } = context.geometry;
  const { x, y, width, height } = frame;
  const lying = { x, width, height: frameInset };
  // The uprights start under the top bar. The minimum of 1 keeps their height positive when the
  // frame is hardly taller than its bars.
  const upright = { y: y + frameInset, width: frameInset, height: Math.max(1, height - 2 * frameInset) };
  const bar = (key: string, box: typeof frame) => renderProfileRect(context, key, box, CORNER_RADIUS);
  // The rails come after the bottom bar, which would cover them otherwise.
  return (
    <>
      {bar('outer-top', { ...lying, y })}
      {hasBottom(context) && bar('outer-bottom', { ...lying, y: y + height - frameInset })}
      {renderTrackSystem(context)}
      {bar('outer-left', { ...upright, x })}
      {bar('outer-right', { ...upright, x: x + width - frameInset })}
      {renderReveal(context)}
      {renderFrameMiters(context)}
    </>
  );
}

/** A rim behind the piece, in a colour of the screen: a black frame would be lost on a dark one, a white one on a light. */
export function renderFrameRim(context: RenderContext, colour: string) {
  // The negative inset grows the outline by 0.9. With a stroke of 1 centred on it, the rim covers
  // 0.4 to 1.4 outside the frame.
  const { x, y, width, height } = insetBox(context.geometry.frame, -0.9);
  // Runs up the left side, across the top and down the right, so that leaving out the final Z is
  // enough to keep the bottom open.
  const sidesAndTop = `M${x} ${y + height} V${y} H${x + width} V${y + height}`;
  const outline = hasBottom(context) ? `${sidesAndTop} Z` : sidesAndTop;
  return <Path d={outline} fill="none" stroke={colour} strokeWidth={1} opacity={0.5} />;
}

/**
 * Every frame type other than perimeter counts as having no bottom.
 */
const hasBottom = ({ scene }: RenderContext) => scene.frameType === 'perimeter';

/** The rails that the leaves run on, one behind the other. */
function renderTrackSystem(context: RenderContext) {
  const { scene, geometry } = context;
  const { trackCount } = scene.visualStyle;
  // Rails lie in the bottom bar, so a frame without one has none, and neither has a piece with a
  // single track.
  if (trackCount <= 1 || !hasBottom(context)) return null;
  const { frame, frameInset } = geometry;
  const span = { x1: frame.x + frameInset / 2, x2: frame.x + frame.width - frameInset / 2 };
  return (
    <G strokeLinecap="round" data-track-system={trackCount}>
      {Array.from({ length: trackCount }, (_, rail) => {
        // Spreads the rails evenly inside the bar, clear of its edges: with a bar of 9 and two
        // tracks they lie 3 and 6 below its top.
        const y = frame.y + frame.height - frameInset + (frameInset * (rail + 1)) / (trackCount + 1);
        return (
          <G key={rail} data-track-rail={rail}>
            <Line {...span} y1={y} y2={y} stroke={scene.finish.edge} strokeWidth={0.72} opacity={0.72} />
            <Line
              {...span}
              y1={y - 0.55}
              y2={y - 0.55}
              stroke={scene.finish.highlight}
              strokeWidth={0.32}
              opacity={0.42}
            />
          </G>
        );
      })}
    </G>
  );
}

/** Where the frame steps back towards the opening. */
function renderReveal(context: RenderContext) {
  const { scene, geometry, relief, white } = context;
  const { x, y, width, height } = geometry.frame;
  const { edge, highlight } = scene.finish;
  // The step lies within the bar's width: a bar of 10 puts it 6.4 from the outside with strong
  // relief and 5.4 without.
  const inset = geometry.frameInset * (relief.strong ? 0.64 : 0.54);
  const [left, top, right, bottom] = [x + inset, y + inset, x + width - inset, y + height - inset];
  // The top and left lines use the dark edge colour and the right and bottom ones the highlight,
  // which makes the opening look sunken. Strong relief makes the lines wider, and the dark ones
  // also more opaque.
  const topLine = relief.strong ? { strokeWidth: 1.45, opacity: 0.58 } : { strokeWidth: 0.72, opacity: 0.32 };
  const leftLine = relief.strong ? { strokeWidth: 1.35, opacity: 0.52 } : { strokeWidth: 0.68, opacity: 0.28 };
  const litLine = { stroke: highlight, strokeWidth: relief.strong ? 0.9 : 0.52, opacity: white ? 0.44 : 0.34 };
  return (
    <G fill="none" strokeLinecap="round" data-frame-reveal={scene.visualStyle.family}>
      <Line x1={left} y1={top} x2={right} y2={top} stroke={edge} {...topLine} />
      <Line x1={left} y1={top} x2={left} y2={bottom} stroke={edge} {...leftLine} />
      <Line x1={right} y1={top} x2={right} y2={bottom} {...litLine} />
      {hasBottom(context) && <Line x1={left} y1={bottom} x2={right} y2={bottom} {...litLine} />}
    </G>
  );
}

function renderFrameMiters(context: RenderContext) {
  const { scene, geometry } = context;
  if (!scene.frameMiter45) return null;
  // The frame's bars share one width, so the same size is passed three times. The top corners are
  // always mitred here, the bottom ones only if there is a bottom bar to meet.
  const cuts = buildProductVisualMiterCuts({
    box: geometry.frame,
    verticalProfileSize: geometry.frameInset,
    topProfileSize: geometry.frameInset,
    bottomProfileSize: geometry.frameInset,
    topMiter45: true,
    bottomMiter45: hasBottom(context),
  });
  return (
    <G stroke={scene.finish.edge} strokeWidth={0.8} opacity={0.52} data-visual-miter="45">
      {renderMiterLines(cuts)}
    </G>
  );
}
