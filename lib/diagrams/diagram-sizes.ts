import type { QuotePiece } from '@/lib/quote/types';

/** What `WindowDiagram` asks for of a piece's measures. The door editor lays its handles over the same drawing. */
export const diagramSizes = ({ ancho, alto, hojas, compositeConfig: fixed }: QuotePiece) => ({
  ancho,
  alto,
  hojas,
  altoFijo: fixed?.altoFijo,
  altoFijoInferior: fixed?.altoFijoInferior,
  anchoFijo: fixed?.anchoFijo,
  anchoFijoDer: fixed?.anchoFijoDer,
});
