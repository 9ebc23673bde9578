/*
 * Draws a profile bar as a stack of shapes, from the shadow at the bottom to the relief lines on
 * top. `renderProfileShape` is the entry for bars that may be mitred: it puts the plain bar of
 * `renderProfileRect` behind a clip when there are clip points. The finish, the relief and the
 * flags for light or matte faces come from the shared context, while the direction of the bar is
 * worked out from its box and handed to the helpers.
 */
import { ClipPath, Defs, G, Line, Polygon, Rect } from 'react-native-svg';
import { lineAlong, moveBox } from '@/lib/diagrams/boxes';
import type { ProductVisualBox, ProductVisualProfileShape } from '@/lib/diagrams/geometry-types';
import { profileSteps } from '@/lib/diagrams/profile-relief';
import type { RenderContext } from './render-context';
import { renderOrientedWoodGrain } from './wood-grain';

/** One aluminium bar with its shadow, its shell and the steps of its face. */
export function renderProfileRect(context: RenderContext, key: string, box: ProductVisualBox, cornerRadius = 0.8) {
  const { relief, white, light, matte, profilePaint, scene } = context;
  const { edge, highlight, material } = scene.finish;
  // A bar counts as vertical only when it is clearly taller than wide: a box 10 wide needs a
  // height above 13.5, and one of 10 by 13 is drawn as horizontal. This choice turns the centre
  // line, the face band, the wood grain and the steps together.
  const vertical = box.height > 1.35 * box.width;
  const outline = white ? 0.42 : light ? 0.55 : 0.75;
  return (
    <G key={key} data-physical-profile={key} data-profile-family={scene.visualStyle.family}>
      <Rect
        {...moveBox(box, relief.shadowX, relief.shadowY)}
        rx={cornerRadius}
        fill="#020617"
        opacity={shadowOpacity(context)}
      />
      <Rect {...box} rx={cornerRadius} fill={profilePaint} stroke={edge} strokeWidth={outline} />
      {renderInnerShell(context, box, vertical, cornerRadius)}
      {relief.monumental && renderFaceBand(context, box, vertical)}
      {scene.visualStyle.family === 'serie1400' && (
        <Line
          {...lineAlong(box, vertical, 0.5)}
          stroke={edge}
          strokeWidth={0.52}
          opacity={0.28}
          data-serie1400-center-line="true"
        />
      )}
      {material === 'wood' && renderOrientedWoodGrain(key, box, vertical, edge, highlight)}
      {!matte && !light && (
        <Line
          x1={box.x + 1}
          y1={box.y + 1}
          x2={box.x + box.width - 1}
          y2={box.y + 1}
          stroke={highlight}
          strokeWidth={0.56}
          opacity={0.3}
        />
      )}
      {profileSteps(relief, vertical).map((step) => (
        <Line
          key={step.name}
          {...lineAlong(box, vertical, step.fraction)}
          stroke={scene.finish[step.colour]}
          strokeWidth={step.width}
          opacity={step.opacity}
          data-profile-step={step.name}
        />
      ))}
    </G>
  );
}

/**
 * White is tested before light, as for the outline width above, so a finish with both flags gets
 * the fainter shadow of 0.06. The strength of the relief counts only for the remaining finishes.
 */
function shadowOpacity({ white, light, relief }: RenderContext): number {
  if (white) return 0.06;
  if (light) return 0.1;
  return relief.strong ? 0.25 : 0.16;
}

function renderInnerShell(
  { relief, white, scene }: RenderContext,
  { x, y, width, height }: ProductVisualBox,
  vertical: boolean,
  cornerRadius: number,
) {
  // The inset is capped at 22% of the shorter side, so that the inner outline can't turn inside
  // out on a thin bar. With a `shellInset` of 2, a bar 4 wide gets min(2, 0.88) = 0.88, which
  // leaves an outline 2.24 wide. The lower bounds below keep width and height positive even for a
  // box of size zero.
  const inset = Math.min(relief.shellInset, 0.22 * Math.max(1, Math.min(width, height)));
  return (
    <Rect
      x={x + inset}
      y={y + inset}
      width={Math.max(0.7, width - 2 * inset)}
      height={Math.max(0.7, height - 2 * inset)}
      rx={Math.max(0.25, 0.6 * cornerRadius)}
      fill="none"
      stroke={vertical ? scene.finish.highlight : scene.finish.edge}
      strokeWidth={relief.steps > 0 ? 0.52 : 0.34}
      opacity={white ? 0.34 : relief.relief}
      data-profile-inner-shell="true"
    />
  );
}

function renderFaceBand({ scene }: RenderContext, { x, y, width, height }: ProductVisualBox, vertical: boolean) {
  // The band takes the middle 40% of the bar's thickness and stops one unit short of both ends. A
  // vertical bar of 10 by 100 at the origin gets a band at x 3 and y 1, 4 wide and 98 high.
  const band = vertical
    ? { x: x + 0.3 * width, y: y + 1, width: 0.4 * width, height: Math.max(1, height - 2) }
    : { x: x + 1, y: y + 0.3 * height, width: Math.max(1, width - 2), height: 0.4 * height };
  return (
    <Rect
      {...band}
      rx={0.45}
      fill={scene.finish.edge}
      opacity={0.13}
      stroke={scene.finish.highlight}
      strokeWidth={0.32}
      data-monumental-face-band={vertical ? 'vertical' : 'horizontal'}
    />
  );
}

/** A bar as it is cut: a mitred end is clipped off. */
export function renderProfileShape(
  context: RenderContext,
  key: string,
  { side, box, clipPoints }: ProductVisualProfileShape,
  cornerRadius = 0.8,
) {
  if (!clipPoints) return renderProfileRect(context, key, box, cornerRadius);
  // The key must be unique within a drawing, because it is what tells one clip id from another
  // under the same prefix. The clip also cuts the bar's shadow, which is drawn inside the clipped
  // group.
  const clipId = `${context.prefix}-${key}-clip`;
  return (
    <G key={key} data-clipped-profile={side}>
      <Defs>
        <ClipPath id={clipId}>
          <Polygon points={clipPoints.map(({ x, y }) => `${x},${y}`).join(' ')} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${clipId})`}>{renderProfileRect(context, `${key}-surface`, box, cornerRadius)}</G>
    </G>
  );
}
