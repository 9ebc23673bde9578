import { isDuelaFill } from '@/lib/engine/fill/panel-fill';
import { isFreeFormPiece } from '@/lib/quote/free-form-piece';
import type { PdfData } from './types';

export type CostKind = 'aluminium' | 'glass' | 'fill' | 'hardware' | 'doorAccessories' | 'finish' | 'mosquitoNet';

/**
 * What the pieces cost the workshop: aluminium and hardware always, the rest where there is any. The concepts of a
 * free-form budget have only prices.
 */
export function shownCosts(data: PdfData): { kind: CostKind; amount: number }[] {
  if (data.piezas.every(isFreeFormPiece)) return [];
  const costs: { kind: CostKind; amount?: number; always?: boolean }[] = [
    { kind: 'aluminium', amount: data.costoAluminio, always: true },
    { kind: 'glass', amount: data.costoVidrio },
    { kind: 'fill', amount: data.costoPanelRelleno },
    { kind: 'hardware', amount: data.costoHerrajes, always: true },
    { kind: 'doorAccessories', amount: data.costoAccesoriosPuerta },
    { kind: 'finish', amount: data.costoColorExtra },
    { kind: 'mosquitoNet', amount: data.costoMosquitero },
  ];
  return costs.flatMap(({ kind, amount = 0, always }) => (always || amount > 0 ? [{ kind, amount }] : []));
}

/** How the planks are charged. */
export function fillCostLabel({ piezas, panelFillChargeMethod }: PdfData): string {
  const methods = new Set(
    piezas
      .filter(({ panelFillType }) => isDuelaFill(panelFillType))
      .map((piece) => piece.panelFillChargeMethod ?? panelFillChargeMethod),
  );
  // Where pieces are charged in different ways, the quotation's own names them.
  const method = methods.size === 1 ? [...methods][0] : panelFillChargeMethod;
  return `Panel de relleno (${method === 'bars' ? 'barras completas' : 'metros usados'})`;
}
