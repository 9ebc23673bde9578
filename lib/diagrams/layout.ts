/*
 * Sorts a piece into the two categories that steer its drawing: the layout, which is the
 * arrangement of leaves and fixed panels, and the family, which is the style of its profiles. Both
 * functions are chains of early returns, so the order of their tests decides where a piece fits
 * more than one.
 */
import type { CompositeKind } from '@/lib/engine/composite';
import type { QuotePiece } from '@/lib/quote/types';
import { ownValue } from '@/lib/records/own-value';
import { EUROPEAN_SERIES, isDoor } from './joints';
import { leafCount } from './leaves';
import { isCustomLine } from './profile-appearance';
import type { ProductVisualFamily, ProductVisualLayout } from './types';

const COMPOSITE_LAYOUTS: Readonly<Record<CompositeKind, ProductVisualLayout>> = {
  travesano_superior: 'fijo_superior',
  fijo_inferior: 'fijo_inferior',
  fijo_ambos: 'fijo_ambos_ventana',
  travesano_puerta: 'puerta_fijo_sup',
  fijo_lateral_puerta: 'puerta_fijo_lat',
  fijo_ambos_puerta: 'puerta_fijo_ambos',
  fijo_2laterales_puerta: 'puerta_fijo_2lat',
  fijo_2laterales_antepecho_puerta: 'puerta_fijo_2lat_ant',
};

/** Where a piece has leaves and fixed panels. */
export function resolveLayout(piece: Pick<QuotePiece, 'producto' | 'hojas' | 'compositeConfig'>): ProductVisualLayout {
  // Fixed panels outrank product and leaf count: a door with travesano_puerta is puerta_fijo_sup
  // with one leaf or two.
  const composite = ownValue(COMPOSITE_LAYOUTS, piece.compositeConfig?.tipo);
  if (composite) return composite;
  if (piece.producto === 'cancel_bano') return 'cancel_bano';
  if (piece.producto === 'ventana_fija' || piece.producto === 'fijo_tubular_3500') return 'ventana_fija';
  const leaves = leafCount(piece);
  if (isDoor(piece)) return leaves === 2 ? 'puerta_2hojas' : 'puerta_1hoja';
  // A window with a single leaf is drawn as a fixed one; 4 leaves give ventana_4hojas.
  return leaves === 1 ? 'ventana_fija' : `ventana_${leaves}hojas`;
}

/** Whose profiles a piece is drawn with. */
export function visualStyleFamily(piece: Pick<QuotePiece, 'producto' | 'linea'>): ProductVisualFamily {
  const { producto, linea } = piece;
  if (linea === 'serie_1400') return producto === 'puerta_monumental_1400' ? 'serie1400_monumental' : 'serie1400';
  if (isCustomLine(piece)) return 'custom';
  // Only doors of this series leave the chain here; its windows run on to the last line and become
  // standard.
  if (linea === 'serie_50' && isDoor(piece)) return 'serie50_door';
  if (linea === 'linea_nacional') return isDoor(piece) ? 'light_door' : 'national';
  return EUROPEAN_SERIES.includes(linea) || linea === 'serie_80' ? 'european' : 'standard';
}
