import type { ConfiguredPiece } from '../piece-types';
import type { TwoLeafConfig } from '../types';

/** Sash windows are made of the small national profiles, with two leaves and without fixed panels. */
export function leafConfig(
  piece: Pick<ConfiguredPiece, 'linea' | 'pulgadas' | 'hojas' | 'dosHojasConfig' | 'compositeConfig'>,
): TwoLeafConfig {
  const config = piece.dosHojasConfig ?? 'fija_corrediza';
  const isSmallNational = piece.linea === 'linea_nacional' && piece.pulgadas === '2_pulgadas';
  const isSash = isSmallNational && piece.hojas === 2 && !piece.compositeConfig;
  return config === 'guillotina' && !isSash ? 'fija_corrediza' : config;
}
