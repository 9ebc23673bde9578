/*
 * Turns a budget of free concepts into a Quotation record, so that it can be kept beside ordinary
 * quotations. The money comes from budgetFigures, and the concepts with a description become
 * pieces, cuts and hardware in three lists that belong together by index. Concepts have no cost
 * apart from their price, so the subtotal fills the cost and price fields before tax alike. The
 * moment passed in gives both the id and the printed date.
 */
import { shortDate } from '@/lib/localization/dates';
import { uiText } from '@/lib/localization/ui-text';
import { typedDeposit } from '@/lib/quote/contract';
import { storedDeposit } from '@/lib/quote/deposit';
import type { Quotation } from '@/lib/quote/quotation';
import type { QuotePiece } from '@/lib/quote/types';
import type { BudgetConcept } from '../types';
import { budgetFigures, type Budget, type BudgetSettings } from './budget';

/** The budget as the history keeps it: each concept is the hardware of a piece without a size. */
export function buildBudgetQuotation(budget: Budget, settings: BudgetSettings, now: Date): Quotation {
  const { client, ivaActivo } = budget;
  const { regionalConfig } = settings;
  // namedConcepts rather than completeConcepts: a concept still priced at 0 is kept in the record,
  // although it adds nothing to the subtotal.
  const { namedConcepts, subtotal, taxPercent, total } = budgetFigures(budget, settings);
  // The three lists per piece must come from the same array in the same order, because readers
  // such as the cut sheet look up herrajesPorPieza by the index of the piece. The fallback client
  // name goes into the copy only, and the budget keeps its empty one.
  return {
    id: String(now.getTime()),
    fecha: shortDate(now, regionalConfig),
    cliente: { ...client, nombre: client.nombre || uiText('Presupuesto Personalizado') },
    piezas: namedConcepts.map(placeholderPiece),
    cortesPorPieza: namedConcepts.map(() => [{ perfil: uiText('Concepto personalizado'), medida: 0, cantidad: 1 }]),
    herrajesPorPieza: namedConcepts.map(({ descripcion, cantidad, precioUnitario }) => [
      { nombre: descripcion, cantidad, precio: precioUnitario },
    ]),
    costoAluminio: 0,
    costoVidrio: 0,
    costoHerrajes: subtotal,
    costosAdicionales: 0,
    costoTotal: subtotal,
    precioRecomendado: subtotal,
    precioMinimo: subtotal,
    precioConIva: total,
    ivaActivo,
    porcentajeIva: taxPercent,
    ...storedDeposit(typedDeposit(budget.contract)),
    regionalConfig,
    status: 'pendiente',
  };
}

/**
 * Only id and cantidad come from the concept. The other values just fill what QuotePiece demands,
 * and the zero width and height are what leave the piece without a size.
 */
const placeholderPiece = ({ id, cantidad }: BudgetConcept): QuotePiece => ({
  id,
  producto: 'ventana_corrediza',
  linea: 'linea_nacional',
  pulgadas: '3_pulgadas',
  hojas: 2,
  banoConfig: 'fijo_corredizo',
  ancho: 0,
  alto: 0,
  tipoVidrio: 'claro',
  esmerilado: false,
  templado: false,
  laminado: false,
  insulado: false,
  cantidad,
});
