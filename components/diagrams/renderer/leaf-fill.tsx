/*
 * Fills the opening of a leaf and draws the seals around it. A leaf with section fills gets one
 * pane for each section, in that section's own appearance, and a leaf without them gets a single
 * pane of the scene's glass. The glazing is a separate step that draws outlines just outside the
 * pane.
 */
import { G, Rect } from 'react-native-svg';
import { insetBox } from '@/lib/diagrams/boxes';
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { renderGlass } from './glass';
import type { RenderContext } from './render-context';

/** The pane of a leaf, or what fills its sections. */
export function renderLeafFill(context: RenderContext, leaf: ProductVisualGeometryLeaf, pane: ProductVisualBox) {
  const { scene, leafSize } = context;
  const regions = scene.regionFills.filter((region) => region.leafIndex === leaf.index);
  if (regions.length === 0) return renderGlass(context, `glass-${leaf.index}`, pane);
  return regions.map(({ key, layout, material, appearance }, place) => {
    // Layouts are fractions of the pane: with x = 10 and width 80, a section with left and width
    // 0.5 starts at 50 and is 40 wide.
    const section = {
      x: pane.x + pane.width * layout.left,
      y: pane.y + pane.height * layout.top,
      width: pane.width * layout.width,
      height: pane.height * layout.height,
    };
    // The same fractions applied to the leaf's real size, so that plank joints are spaced for the
    // section and not for the whole leaf.
    const size = { widthCm: leafSize.widthCm * layout.width, heightCm: leafSize.heightCm * layout.height };
    return (
      <G key={place} data-region-fill={material} data-region-key={key}>
        {renderGlass(context, `regional-${key}`, section, { appearance, opacity: appearance.opacity, size })}
      </G>
    );
  });
}

/** Gasket and bead around the pane; the leaf's profiles cover part of them. */
export function renderGlazingSystem(
  { relief, white, scene }: RenderContext,
  leaf: ProductVisualGeometryLeaf,
  pane: ProductVisualBox,
) {
  const { family } = scene.visualStyle;
  // A pane whose shorter side is 20 gets a gap of 0.7, and from about 37 upwards it stays at 1.3.
  // The negative insets below grow the box, which puts the bead outside the gasket.
  const gap = Math.min(1.3, 0.035 * Math.min(pane.width, pane.height));
  return (
    <G fill="none" data-glazing-system={family} data-glazing-leaf={leaf.index}>
      <Rect
        {...insetBox(pane, -gap)}
        rx={1.1}
        stroke={family === 'national' && white ? '#555A5D' : '#111519'}
        strokeWidth={relief.gasketWidth}
        opacity={relief.strong ? 0.9 : 0.62}
        data-glazing-gasket="true"
      />
      <Rect
        {...insetBox(pane, -gap - relief.beadWidth)}
        rx={1.4}
        stroke={scene.finish.highlight}
        strokeWidth={relief.beadWidth}
        opacity={white ? 0.54 : relief.monumental ? 0.48 : 0.34}
        data-glazing-bead="true"
      />
    </G>
  );
}
