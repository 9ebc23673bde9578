/*
 * Draws a custom-line piece as an SVG whose leaves a tap can open. The work is split over three
 * nested components: a boundary keyed by the model, a layer for taps and spoken labels, and the
 * drawing itself. The drawing builds a scene from `piece`, if there is one, and hands it to
 * `drawnPiece` for layout, look and headroom. Frame and texts are painted as standing shapes,
 * while the shapes of each leaf go to `MovingLeaves` with the motion derived from its hardware
 * slot.
 */
import { useId, useMemo } from 'react';
import Svg, { Rect } from 'react-native-svg';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { DrawingBoundary } from '@/components/ui/drawing-boundary';
import { useColors } from '@/components/ui/use-colors';
import { useFormats } from '@/components/ui/use-formats';
import { insetBox } from '@/lib/diagrams/boxes';
import type { CustomHardwareSlot, CustomRenderLayoutV2, CustomShape } from '@/lib/diagrams/custom-layout-types';
import { customLeafMotion } from '@/lib/diagrams/custom-leaf-motion';
import type { CustomLineLook } from '@/lib/diagrams/custom-line-look';
import { buildProductVisualScene } from '@/lib/diagrams/scene';
import type { CustomLineDiagramProps } from '@/lib/diagrams/types';
import { uiText } from '@/lib/localization/ui-text';
import { drawnPiece } from './custom-line/drawn-piece';
import { renderLeaf } from './custom-line/leaf';
import { renderLinePaints } from './custom-line/paints';
import { renderProfile } from './custom-line/profile';
import { renderShape } from './custom-line/shape';
import { MovingLeaves } from './renderer/moving-leaves';
import { renderSlidingHandle } from './renderer/sliding-handle';
import { TapToOpen } from './tap-to-open';

/** A piece of a workshop's own line; a tap opens and closes its leaves. */
export function CustomLineDiagram(props: CustomLineDiagramProps) {
  // The key is the model's content, not its identity: a new object with equal values gives the
  // same key, a changed width gives another.
  return (
    <DrawingBoundary resetKey={JSON.stringify(props.model)}>
      <LineDiagram {...props} />
    </DrawingBoundary>
  );
}

function LineDiagram(props: CustomLineDiagramProps) {
  const { model, interactive = false } = props;
  // Its spoken names are literal texts.
  useTextsFollowLanguage();
  // A tap needs both `interactive` and at least one leaf whose role isn't `fija`. A piece with
  // fixed leaves alone, or with no leaves, isn't movable even when `interactive` is true.
  return (
    <TapToOpen
      movable={interactive && model.leaves.some(({ role }) => role !== 'fija')}
      labels={{
        open: uiText('Tocar la pieza custom para abrirla'),
        close: uiText('Tocar la pieza custom para cerrarla'),
        fixed: uiText('Representación custom fija'),
      }}
    >
      <LineDrawing {...props} />
    </TapToOpen>
  );
}

function LineDrawing({
  model,
  piece,
  finishId = 'natural',
  finishCatalog,
  maxHeight = Infinity,
}: CustomLineDiagramProps) {
  const colors = useColors();
  const { measure } = useFormats();
  const sizeText = `${measure(model.widthCm)} × ${measure(model.heightCm)}`;
  // The id ends up inside `url(#…)`, where React's own signs could break the reference. Only word
  // characters and hyphens are kept, so `:r1:` becomes `r1`.
  const prefix = useId().replace(/[^\w-]/g, '');
  // Memoised apart from the layout, so a changed model or size text doesn't rebuild the scene, and
  // an unchanged scene keeps its identity for the memo below. Without a `piece` it is undefined,
  // and `drawnPiece` falls back to the plain look.
  const scene = useMemo(
    () => piece && buildProductVisualScene(piece, finishId, finishCatalog),
    [piece, finishId, finishCatalog],
  );
  const drawn = useMemo(() => drawnPiece(model, scene, prefix, sizeText), [model, scene, prefix, sizeText]);
  // The hooks have all run by here. The early return below has to stay after them, since React
  // needs the same hooks in the same order on each render.
  const { look, layout, headroom } = drawn;
  // Of an opening without a size there is nothing to draw.
  if (layout.primitives.length === 0) return null;

  // The faint outline in the drawing lies half the profile's width plus 0.5 outside `frame`: 4.5
  // units for a profile 8 wide.
  const { frame, visualMetrics } = layout;
  // Headroom is added above: the view box starts at `-headroom`, so the layout's coordinates stay
  // as they are. A layout 270 high with a headroom of 10 runs from -10 to 270, 280 in all; a
  // `maxHeight` of 140 then shrinks it to half size or less.
  const height = layout.height + headroom;
  // This list keeps the slots' order for the handles; the sorted copy is for the leaves. SVG
  // paints later shapes over earlier ones, so a leaf on track 1 has to come before one on track 0.
  const leaves = layout.hardwareSlots.map((slot) => ({ slot, leaf: movingLeaf(slot, layout) }));
  // Leaves on track 0 stand in front.
  const fromTheBack = [...leaves].sort((a, b) => b.slot.track - a.slot.track);
  return (
    <Svg
      width="100%"
      height={Math.min(height, maxHeight)}
      viewBox={`0 ${-headroom} ${layout.width} ${height}`}
      preserveAspectRatio="xMidYMid meet"
    >
      {renderLinePaints(look, prefix)}
      {/* A black frame would be lost on a dark screen. */}
      <Rect
        {...insetBox(frame, -visualMetrics.frameProfileWidth / 2 - 0.5)}
        fill="none"
        stroke={colors.muted}
        opacity={0.5}
      />
      <MovingLeaves
        sashes={fromTheBack.map(({ slot, leaf }) => ({ leaf, drawing: renderLeaf(drawn, slot) }))}
        handles={leaves
          .filter(({ slot }) => slot.role === 'corrediza')
          .map(({ slot, leaf }) => ({ leaf, drawing: renderSlidingHandle(leaf, slot, slot.sash) }))}
        activeArea={frame}
        edgeColour={look.finish.edge}
      >
        {layout.primitives.map((shape, place) => !shape.leaf && renderStandingShape(look, place, shape, colors.muted))}
      </MovingLeaves>
    </Svg>
  );
}

/**
 * Puts a layout slot into the form the shared moving renderer takes. The slot serves as its own
 * box, and a null `handleSide` becomes undefined.
 */
const movingLeaf = (slot: CustomHardwareSlot, layout: CustomRenderLayoutV2) => ({
  index: slot.index,
  track: slot.track,
  box: slot,
  profileSize: slot.sash,
  motion: customLeafMotion(slot, layout),
  handleSide: slot.handleSide ?? undefined,
});

/** The frame, or a text: the layout's own text colours are for paper. */
function renderStandingShape(look: CustomLineLook, key: number, shape: CustomShape, textColour: string) {
  // Rectangles get a profile's edges, lines and polylines pass unchanged. A text is recoloured in
  // a copy, because the shape belongs to the memoised layout and must not be altered.
  if (shape.kind === 'rect') return renderProfile(look, key, shape);
  return renderShape(key, shape.kind === 'text' ? { ...shape, fill: textColour } : shape);
}
