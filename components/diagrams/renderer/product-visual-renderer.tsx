import { useId, useMemo } from 'react';
import Svg from 'react-native-svg';
import { clamp } from '@/lib/records/clamp';
import { uiText } from '@/lib/localization/ui-text';
import { renderClosedSash } from './closed-sash';
import { DimensionLines } from './dimension-lines';
import { renderFramedRegion } from './fixed-region';
import { renderLeaf } from './moving-leaf';
import { renderOuterFrame } from './outer-frame';
import { renderPaintDefinitions } from './paint-definitions';
import { renderProfileRect } from './profile-bar';
import { createRenderContext, type DrawnPiece, type RenderContext } from './render-context';
import { hasHandleOverlay, renderSlidingHandle, renderSlidingHandleOverlay } from './sliding-handle';

interface ProductVisualRendererProps extends DrawnPiece {
  /** 0 closed to 1 open. */
  openingProgress?: number;
  maxHeight?: number;
}

/** The drawing of one standard piece. */
export function ProductVisualRenderer({
  openingProgress = 0,
  maxHeight = Infinity,
  ...piece
}: ProductVisualRendererProps) {
  const { geometry, scene, widthCm, heightCm, gridPerLeaf, doorAccessories, gridFinish } = piece;
  const prefix = useId().replace(/[^\w-]/g, '');
  const parts = useMemo(
    () =>
      renderStillParts(
        createRenderContext({ geometry, scene, widthCm, heightCm, gridPerLeaf, doorAccessories, gridFinish }, prefix),
      ),
    [geometry, scene, widthCm, heightCm, gridPerLeaf, doorAccessories, gridFinish, prefix],
  );
  const { viewport, activeArea } = geometry;
  const progress = clamp(openingProgress, 0, 1);
  return (
    <Svg
      width="100%"
      height={Math.min(viewport.height, maxHeight)}
      viewBox={`0 0 ${viewport.width} ${viewport.height}`}
      preserveAspectRatio="xMidYMid meet"
      accessibilityLabel={uiText('Representación visual de la pieza; toca para abrir o cerrar')}
    >
      {parts.behind}
      {parts.sashes.map(({ leaf, sash }) =>
        renderLeaf(leaf, sash, { activeArea, progress, edgeColour: scene.finish.edge }),
      )}
      {parts.handles.map(({ leaf, handle }) => renderSlidingHandleOverlay(leaf, handle, activeArea, progress))}
      {parts.inFront}
    </Svg>
  );
}

/** All that an opening leaf doesn't change: it is drawn once and not for every frame of the movement. */
function renderStillParts(context: RenderContext) {
  const { geometry, widthCm, heightCm } = context;
  const { leaves, fixedRegions, dividers, dimensions } = geometry;
  // Leaves on a higher rail stand in front.
  const fromTheBack = [...leaves].sort((a, b) => a.track - b.track || a.index - b.index);
  return {
    behind: (
      <>
        {renderPaintDefinitions(context)}
        {fixedRegions.map((region) => renderFramedRegion(context, region))}
      </>
    ),
    sashes: fromTheBack.map((leaf) => ({ leaf, sash: renderClosedSash(context, leaf) })),
    handles: leaves
      .filter(hasHandleOverlay)
      .map((leaf) => ({ leaf, handle: renderSlidingHandle(leaf, leaf.box, leaf.profileSize) })),
    inFront: (
      <>
        {dividers.map((divider, place) => renderProfileRect(context, `divider-${place}`, divider))}
        {renderOuterFrame(context)}
        <DimensionLines dimensions={dimensions} widthCm={widthCm} heightCm={heightCm} />
      </>
    ),
  };
}
