/*
 * Draws one pane as layers: a backing in the edge colour, two fills slightly inside it, and then
 * either plank joints or reflections. The texture decides between the two, and wooden planks also
 * get a grain under their joints. What the caller leaves out is taken from the scene and the leaf.
 * The order of the layers matters, since the light and the joints have to lie over the fills.
 */
import { Ellipse, G, Line, Path, Rect } from 'react-native-svg';
import { insetBox, lineAlong } from '@/lib/diagrams/boxes';
import type { ProductVisualBox } from '@/lib/diagrams/geometry-types';
import type { ProductVisualGlassAppearance } from '@/lib/diagrams/types';
import { getDuelaJointOffsets } from '@/lib/engine/fill/panel-fill';
import { clamp } from '@/lib/records/clamp';
import { glassFactors, glassStreaks } from './glass-light';
import { paintUrl } from './paint-names';
import type { RenderContext } from './render-context';
import { renderOrientedWoodGrain } from './wood-grain';

interface Panel {
  /** The scene's glass when absent, as its opacity. */
  appearance?: ProductVisualGlassAppearance;
  /**
   * Falls back to the scene's opacity even when an appearance is given, so a caller with its own
   * appearance passes its opacity too.
   */
  opacity?: number;
  /** One leaf when absent; planks are joined by it. */
  size?: { widthCm: number; heightCm: number };
}

/** A pane of glass or plastic, or a panel of planks. */
export function renderGlass(context: RenderContext, key: string, box: ProductVisualBox, panel: Panel = {}) {
  const { scene, glassPaint, leafSize } = context;
  // The defaults apply one by one, so a caller can replace the size and still keep the scene's
  // glass.
  const { appearance = scene.glass, opacity = scene.glass.opacity, size = leafSize } = panel;
  const planks = appearance.texture === 'duela_single' || appearance.texture === 'duela_double';
  const vertical = appearance.panelOrientation === 'vertical';
  // The inset leaves a rim of the backing visible, which reads as the edge of the pane.
  const inner = insetBox(box, 1.1);
  // The scene's paint is used only when the appearance is the very same object as the scene's
  // glass. An equal copy would get its plain fill colour. The lower fill never drops under 0.5: an
  // opacity of 0.6 with a factor of 0.8 gives 0.48 and is raised.
  return (
    <G key={key} data-physical-glass={appearance.type} data-glass-texture={appearance.texture}>
      <Rect {...box} rx={1.2} fill={appearance.stroke} opacity={0.92} />
      <Rect
        {...inner}
        rx={1}
        fill={appearance.fill}
        opacity={clamp(opacity * glassFactors(scene.glass).fill, 0.5, 0.92)}
      />
      <Rect
        {...inner}
        rx={1}
        fill={appearance === scene.glass ? glassPaint : appearance.fill}
        stroke={appearance.stroke}
        strokeWidth={0.62}
        opacity={planks ? 0.98 : 0.8}
      />
      {planks &&
        appearance.panelMaterial === 'wood' &&
        renderOrientedWoodGrain(key, inner, vertical, appearance.stroke, appearance.fill)}
      {planks
        ? renderPlankJoints(appearance, box, vertical, vertical ? size.widthCm : size.heightCm)
        : renderLight(context, box, appearance)}
    </G>
  );
}

/**
 * The length runs across the planks: the width for upright planks, the height for lying ones.
 */
function renderPlankJoints(
  appearance: ProductVisualGlassAppearance,
  box: ProductVisualBox,
  vertical: boolean,
  lengthCm: number,
) {
  // Offsets are in centimetres and become fractions of the box, so a joint at 20 of 80 cm lies a
  // quarter of the way across. The minimum of 1 prevents a division by zero. Offsets also serve as
  // keys and must differ from one another.
  return getDuelaJointOffsets(lengthCm).map((offset) => (
    <Line
      key={offset}
      {...lineAlong(box, vertical, offset / Math.max(1, lengthCm), 0)}
      stroke={appearance.stroke}
      strokeWidth={appearance.texture === 'duela_double' ? 1.05 : 0.72}
      opacity={0.78}
      data-duela-joint="true"
      data-joint-offset-cm={offset}
    />
  ));
}

/** Outlines in fractions of the pane. */
const PRIMARY_REFLECTION = 'M0.08 0.06 C0.2 0.18 0.27 0.62 0.16 0.94 L0.04 0.94 C0.13 0.58 0.1 0.2 0.08 0.06 Z';
const SECONDARY_REFLECTION = 'M0.62 0.05 C0.78 0.12 0.84 0.28 0.72 0.43 L0.58 0.43 C0.69 0.24 0.66 0.12 0.62 0.05 Z';

/** What makes glass look like glass. */
function renderLight(
  { scene, prefix }: RenderContext,
  box: ProductVisualBox,
  appearance: ProductVisualGlassAppearance,
) {
  const { x, y, width, height } = box;
  const { reflection, glow } = glassFactors(scene.glass);
  // The first streak is drawn 1.15 wide and the second 0.42, with an opacity each.
  const [wide, thin] = glassStreaks(scene.glass).streaks;
  // The scale acts on the outline first and the shift second. In a pane at (10, 20) of 100 by 200,
  // the point (0.62, 0.05) lands on (72, 30).
  const onPane = `translate(${x} ${y}) scale(${width} ${height})`;
  // An upright line at a fraction of the width, between two fractions of the height. The cast
  // keeps 'round' a literal type, which would otherwise widen to string and no longer fit the
  // line's prop.
  const streak = (across: number, from: number, to: number) => ({
    x1: x + width * across,
    y1: y + height * from,
    x2: x + width * across,
    y2: y + height * to,
    stroke: '#FFFFFF',
    strokeLinecap: 'round' as const,
  });
  return (
    <>
      <Ellipse
        cx={x + 0.57 * width}
        cy={y + 0.42 * height}
        rx={0.42 * width}
        ry={0.4 * height}
        fill={paintUrl(prefix, 'glass-glow')}
        opacity={glow}
        data-glass-light="ambient"
      />
      <Path
        d={PRIMARY_REFLECTION}
        transform={onPane}
        fill="#FFFFFF"
        opacity={reflection}
        data-glass-reflection="primary"
      />
      <Path
        d={SECONDARY_REFLECTION}
        transform={onPane}
        fill="#FFFFFF"
        opacity={glassStreaks(appearance).secondary}
        data-glass-reflection="secondary"
      />
      <Line {...streak(0.22, 0.14, 0.84)} strokeWidth={1.15} opacity={wide} />
      <Line {...streak(0.27, 0.22, 0.72)} strokeWidth={0.42} opacity={thin} />
      <Line
        x1={x + 1.1}
        y1={y + 1.1}
        x2={x + width - 1.1}
        y2={y + 1.1}
        stroke="#FFFFFF"
        strokeWidth={0.65}
        opacity={0.44}
      />
    </>
  );
}
