import type { QuotePiece } from '@/lib/quote/types';
import { drawnLeafSize } from './leaf-size';

/** What `WindowDiagram` asks for of a piece's measures. The door editor lays its handles over the same drawing. */
export function diagramSizes(piece: QuotePiece) {
  const { ancho, alto, hojas, compositeConfig: fixed } = piece;
  return {
    ancho,
    alto,
    hojas,
    leafSize: drawnLeafSize(piece),
    altoFijo: fixed?.altoFijo,
    altoFijoInferior: fixed?.altoFijoInferior,
    anchoFijo: fixed?.anchoFijo,
    anchoFijoDer: fixed?.anchoFijoDer,
  };
}
