/*
 * Draws the muntin bars of one leaf, each as a filled box with a highlight along its length. The
 * boxes are computed elsewhere from the bars, the pane and the leaf's size.
 */
import { G, Line, Rect } from 'react-native-svg';
import { lineAlong } from '@/lib/diagrams/boxes';
import type { ProductVisualBox, ProductVisualGeometryLeaf } from '@/lib/diagrams/geometry-types';
import { muntinBoxes, muntinThickness } from '@/lib/diagrams/muntin-boxes';
import type { RenderContext } from './render-context';

/** The muntin bars of a leaf. */
export function renderGrid(context: RenderContext, leaf: ProductVisualGeometryLeaf, pane: ProductVisualBox) {
  // The bars take the scene's finish unless the context names one for them.
  const { scene, geometry, gridPerLeaf, gridFinish = scene.finish, leafSize } = context;
  // A leaf without an entry draws nothing, as does a piece without grids.
  const bars = gridPerLeaf?.[leaf.index];
  if (!bars) return null;
  const thickness = muntinThickness(scene.profiles, leaf, geometry.pixelsPerCm);
  return muntinBoxes(bars, pane, thickness, leafSize).map(({ type, box }, place) => (
    <G key={place} data-grid-profile-face-cm={scene.profiles.gridFaceCm} data-grid-finish={gridFinish.id}>
      <Rect {...box} rx={0.4} fill={gridFinish.fill} stroke={gridFinish.edge} strokeWidth={0.55} />
      <Line {...lineAlong(box, type === 'V', 0.28, 0)} stroke={gridFinish.highlight} strokeWidth={0.45} opacity={0.5} />
    </G>
  ));
}
