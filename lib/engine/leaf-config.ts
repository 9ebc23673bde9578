import type { ConfiguredPiece } from './piece-types';
import type { TwoLeafConfig } from './types';

/** Sash windows are made of the small profiles, with two leaves and without fixed panels. */
export function leafConfig(
  piece: Pick<ConfiguredPiece, 'pulgadas' | 'hojas' | 'dosHojasConfig' | 'compositeConfig'>,
): TwoLeafConfig {
  const config = piece.dosHojasConfig ?? 'fija_corrediza';
  const isSash = piece.pulgadas === '2_pulgadas' && piece.hojas === 2 && !piece.compositeConfig;
  return config === 'guillotina' && !isSash ? 'fija_corrediza' : config;
}
