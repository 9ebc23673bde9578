import { calcularLineaPersonalizada } from '@/lib/custom-lines/v1/calculation';
import type { CustomLineV1 } from '@/lib/custom-lines/v1/types';
import { isDuelaFill } from './fill/panel-fill';
import type { CurrentPieceInput, PieceCalculation } from './piece-types';
import { priceUnit } from './standard-piece';
import type { PanelMaterial } from './types';
import { withoutCalculation } from './without-calculation';

/** A piece of a custom line that the builder did not make: its own cuts and panes, priced like those of any other. */
export function calculateEarlierLinePiece(input: CurrentPieceInput, line: CustomLineV1): PieceCalculation {
  const { ancho, alto, hojas, panelFillType } = input.state;
  try {
    const { cortes, vidrios } = calcularLineaPersonalizada(line, ancho, alto, hojas, 1);
    const material: PanelMaterial = isDuelaFill(panelFillType) ? 'duela' : 'vidrio';
    const panelFillAreas = vidrios
      .filter(({ ancho: width, alto: height, cantidad }) => width > 0 && height > 0 && cantidad > 0)
      .map(({ etiqueta, ...pane }) => ({ ...pane, label: etiqueta, material, piezaId: input.pieceId }));
    return priceUnit(input, { cortes, panelFillAreas });
  } catch (error) {
    // A stored line may lack anything.
    console.error('Error calculando línea personalizada:', error);
    return withoutCalculation(input.settings, 'No se pudo calcular la Línea Personalizada.');
  }
}
