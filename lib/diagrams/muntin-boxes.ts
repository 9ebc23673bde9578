/*
 * Converts the bars of a leaf from centimetres or fractions into boxes on its drawn pane, and
 * works out how thick they are drawn. Bars of a free layout go through the grid topology, which
 * knows how far each region reaches; the others span the pane from edge to edge. A box is centred
 * on its bar's position, so half of the thickness lies on either side.
 */
import { buildGridTopology } from '@/lib/engine/grid/grid-topology';
import type { GridBarType } from '@/lib/engine/types';
import { clamp } from '@/lib/records/clamp';
import type { ProductVisualBox, ProductVisualGeometryLeaf } from './geometry-types';
import type { LeafSize } from './leaf-size';
import type { DiagramGridBar, ProductVisualProfileMetrics } from './types';

export interface MuntinBox {
  type: GridBarType;
  box: ProductVisualBox;
}

/** Where the bars of a leaf lie on its pane. The bars of a free layout each cross one region, all others the pane. */
export function muntinBoxes(
  bars: readonly DiagramGridBar[],
  pane: ProductVisualBox,
  thickness: number,
  leaf: LeafSize,
): MuntinBox[] {
  // One bar without a fraction is enough to draw them all across the pane, because the topology is
  // built from fractions alone.
  const regional = bars.some((bar) => bar.parentRegionId) && bars.every((bar) => bar.positionRatio !== undefined);
  return regional ? regionalBoxes(bars, pane, thickness) : bars.map((bar) => crossingBox(bar, pane, thickness, leaf));
}

function regionalBoxes(bars: readonly DiagramGridBar[], pane: ProductVisualBox, thickness: number): MuntinBox[] {
  const complete = bars.map((bar, place) => ({
    ...bar,
    id: bar.id ?? `${place}`,
    positionRatio: bar.positionRatio ?? 0.5,
  }));
  // The topology gets the pane's size but not its place, so its results count from the pane's
  // corner and x and y are added below.
  return buildGridTopology(complete, pane.width, pane.height).divisions.map(({ type, position, parentBounds }) => {
    const { left, right, top, bottom } = parentBounds;
    const start = position - thickness / 2;
    const box =
      type === 'H'
        ? { x: pane.x + left, y: pane.y + start, width: Math.max(1, right - left), height: thickness }
        : { x: pane.x + start, y: pane.y + top, width: thickness, height: Math.max(1, bottom - top) };
    return { type, box };
  });
}

function crossingBox(bar: DiagramGridBar, pane: ProductVisualBox, thickness: number, leaf: LeafSize): MuntinBox {
  const length = bar.type === 'H' ? leaf.heightCm : leaf.widthCm;
  // A stored fraction goes before the centimetres. Otherwise 30 cm on a leaf 50 cm wide give 0.6,
  // which is 60 on a pane 100 wide. The lower limit of 1 prevents a division by zero.
  const ratio = clamp(bar.positionRatio ?? bar.position / Math.max(1, length), 0, 1);
  const box =
    bar.type === 'H'
      ? { ...pane, y: pane.y + pane.height * ratio - thickness / 2, height: thickness }
      : { ...pane, x: pane.x + pane.width * ratio - thickness / 2, width: thickness };
  return { type: bar.type, box };
}

/** The wider its face, the more of a small pane a bar may cover. */
export function muntinThickness(
  { gridFaceCm, leafFaceCm, scaleClass }: ProductVisualProfileMetrics,
  leaf: Pick<ProductVisualGeometryLeaf, 'glassBox' | 'profileSize'>,
  pixelsPerCm: number,
): number {
  // Here bar and leaf profile have the same face, so the bar takes the leaf's drawn size and skips
  // the limits below.
  if (scaleClass === 'serie1400_monumental' && gridFaceCm === leafFaceCm) return leaf.profileSize;
  const share = gridFaceCm >= 10 ? 0.42 : gridFaceCm >= 5 ? 0.32 : 0.24;
  const most = Math.min(leaf.glassBox.width, leaf.glassBox.height) * share;
  // At 4 pixels per cm a face of 5 cm asks for 20, but a pane 40 wide allows only 40 × 0.32 =
  // 12.8. The 2 keeps the upper limit above the lower one on tiny panes.
  return clamp(gridFaceCm * pixelsPerCm, 1.8, Math.max(2, most));
}
