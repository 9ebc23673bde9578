/*
 * Draws one piece as an SVG, with its leaves handed to `MovingLeaves` already rendered. It makes
 * the render context once, from the piece and an id prefix of its own, and passes it to the
 * functions that paint the parts. Their order in the markup is the stacking order, as SVG paints
 * later elements over earlier ones.
 */
import { memo, useId } from 'react';
import Svg from 'react-native-svg';
import { useLocalization } from '@/components/providers/localization-provider';
import { useColors } from '@/components/ui/use-colors';
import { formatMeasurement } from '@/lib/localization/measurement';
import { uiText } from '@/lib/localization/ui-text';
import { renderClosedSash } from './closed-sash';
import { renderDimensionLines } from './dimension-lines';
import { renderFramedRegion } from './fixed-region';
import { MovingLeaves } from './moving-leaves';
import { renderFrameRim, renderOuterFrame } from './outer-frame';
import { renderPaintDefinitions } from './paint-definitions';
import { renderProfileRect } from './profile-bar';
import { createRenderContext, type DrawnPiece } from './render-context';
import { hasHandleOverlay, renderSlidingHandle } from './sliding-handle';

/**
 * `memo` compares these props by identity, so callers must keep the same `geometry` and `scene`
 * objects between renders to avoid a new drawing.
 */
interface ProductVisualRendererProps extends DrawnPiece {
  /** Makes the whole drawing smaller. */
  maxHeight?: number;
}

/** The drawing of one standard piece: some hundred shapes, so it is drawn again only when the piece changes. */
export const ProductVisualRenderer = memo(function ProductVisualRenderer({
  maxHeight = Infinity,
  ...piece
}: ProductVisualRendererProps) {
  const { language, measurementPreferences } = useLocalization();
  const colors = useColors();
  const length = (centimetres: number) => formatMeasurement(centimetres, measurementPreferences, language);
  // React's ids may contain characters such as colons, which don't belong in a `url(#…)`
  // reference; ':r1:' becomes 'r1'.
  const prefix = useId().replace(/[^\w-]/g, '');
  const context = createRenderContext(piece, prefix);
  const { geometry, scene, widthCm, heightCm } = piece;
  const { viewport, activeArea, leaves } = geometry;
  // Leaves on a higher rail stand in front.
  const fromTheBack = [...leaves].sort((a, b) => a.track - b.track || a.index - b.index);
  // Dividers and the outer frame follow the leaves so that they cover them where they overlap. A
  // lower `maxHeight` shrinks the height but not the `viewBox`, so the drawing scales as a whole:
  // a viewport 200 high with a limit of 100 is drawn at half size or less. Dimension lines need
  // both measurements above zero.
  return (
    <Svg
      width="100%"
      height={Math.min(viewport.height, maxHeight)}
      viewBox={`0 0 ${viewport.width} ${viewport.height}`}
      preserveAspectRatio="xMidYMid meet"
      accessibilityLabel={uiText('Representación visual de la pieza; toca para abrir o cerrar')}
    >
      {renderPaintDefinitions(context)}
      {renderFrameRim(context, colors.muted)}
      {geometry.fixedRegions.map((region) => renderFramedRegion(context, region))}
      <MovingLeaves
        sashes={fromTheBack.map((leaf) => ({ leaf, drawing: renderClosedSash(context, leaf) }))}
        handles={leaves.filter(hasHandleOverlay).map((leaf) => ({
          leaf,
          drawing: renderSlidingHandle(leaf, leaf.box, leaf.profileSize),
        }))}
        activeArea={activeArea}
        edgeColour={scene.finish.edge}
      />
      {geometry.dividers.map((divider, place) => renderProfileRect(context, `divider-${place}`, divider))}
      {renderOuterFrame(context)}
      {widthCm > 0 && heightCm > 0 && renderDimensionLines(geometry.dimensions, length(widthCm), length(heightCm))}
    </Svg>
  );
});
