import type { ConfiguredPiece } from '../piece-types';

/** The fixed panels around the part that opens, in centimetres; 0 where there is none. */
interface FixedPanels {
  above: number;
  below: number;
  left: number;
  right: number;
}

type PanelledPiece = Pick<ConfiguredPiece, 'producto' | 'ancho' | 'alto' | 'compositeConfig'>;

/** Other products have none, whatever an earlier choice has left in the piece. */
export function fixedPanelsOf({ producto, compositeConfig }: PanelledPiece): FixedPanels {
  const none = { above: 0, below: 0, left: 0, right: 0 };
  if (!compositeConfig) return none;
  const { tipo, altoFijo = 0, altoFijoInferior = 0, anchoFijo = 0, anchoFijoDer = 0 } = compositeConfig;
  if (producto === 'puerta_abatible') return { above: altoFijo, below: 0, left: anchoFijo, right: anchoFijoDer };
  if (producto !== 'ventana_corrediza') return none;
  if (tipo === 'fijo_inferior') return { ...none, below: altoFijo };
  return { ...none, above: altoFijo, below: tipo === 'fijo_ambos' ? altoFijoInferior : 0 };
}

/** What the fixed panels leave for the window or door itself. */
export function openingPart(piece: PanelledPiece): { width: number; height: number } {
  const { above, below, left, right } = fixedPanelsOf(piece);
  return { width: piece.ancho - left - right, height: piece.alto - above - below };
}
