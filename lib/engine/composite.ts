/** Where the fixed panels lie around the part that opens. */
export type CompositeKind =
  // Windows: above, below, both.
  | 'travesano_superior'
  | 'fijo_inferior'
  | 'fijo_ambos'
  // Swing doors: above, one side, one side and above, both sides, both sides and above.
  | 'travesano_puerta'
  | 'fijo_lateral_puerta'
  | 'fijo_ambos_puerta'
  | 'fijo_2laterales_puerta'
  | 'fijo_2laterales_antepecho_puerta';

/**
 * The fixed panels of a piece, in centimetres; only sizes that the kind has are present. The order of the fields
 * is part of the key under which the settings remember the hardware of such a piece.
 */
export interface CompositeConfig {
  tipo: CompositeKind;
  /** The whole opening, fixed panels included. */
  anchoTotal: number;
  altoTotal: number;
  /** Upper panel; with "fijo_inferior" the lower one. */
  altoFijo?: number;
  /** Lower panel of "fijo_ambos". */
  altoFijoInferior?: number;
  /** Left panel. */
  anchoFijo?: number;
  /** Right panel. */
  anchoFijoDer?: number;
}
