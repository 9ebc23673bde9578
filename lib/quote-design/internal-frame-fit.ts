import { calcProductPanes } from '@/lib/engine/glass/product-panes';
import type { ConfiguredPiece } from '@/lib/engine/piece-types';
import type { DoorInternalFrame, GlassCutDetail } from '@/lib/engine/types';

export type LeafGlass = Pick<GlassCutDetail, 'ancho' | 'alto'>;

/** The one pane of a leaf without a grid, in which framed lights are set; null for a product that isn't a door. */
export function leafGlassOf(door: ConfiguredPiece): LeafGlass | null {
  // Older light doors can be wholly or half of planks, which has no pane: their leaves are as large as those of glass.
  const glazed: ConfiguredPiece = { ...door, puertaModulacion: 'puro_vidrio' };
  return calcProductPanes(glazed)[0] ?? null;
}

/** Upright or lying: a frame can be turned. */
export const fitsLeaf = (
  { widthCm, heightCm }: Pick<DoorInternalFrame, 'widthCm' | 'heightCm'>,
  glass: LeafGlass,
): boolean => (widthCm <= glass.ancho && heightCm <= glass.alto) || (heightCm <= glass.ancho && widthCm <= glass.alto);
