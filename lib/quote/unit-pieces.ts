import { calcPrecioConIva } from '@/lib/engine/final-price';
import { fallbackQuotationSnapshots } from './fallback-snapshots';
import { isFreeFormPiece, unitsOfSavedPiece } from './free-form-piece';
import type { Quotation } from './quotation';
import { quotationTaxPercent } from './tax-percent';
import type { SavedPieceData } from './types';
import { storedUnitPieces } from './unit-snapshot';

/** The pieces of a saved quotation, calculated for one unit each. */
export const unitPieces = (quotation: Quotation): SavedPieceData[] =>
  storedUnitPieces(quotation) ??
  fallbackQuotationSnapshots(quotation).map((unit, index) => ({ ...unit, ...knownPrices(quotation, unit, index) }));

/** What a quotation without calculations still knows of the price of one piece. */
function knownPrices(quotation: Quotation, { pieza }: SavedPieceData, index: number): Partial<SavedPieceData> {
  const price = quotation.herrajesPorPieza?.[index]?.[0]?.precio;
  if (isFreeFormPiece(pieza) && price !== undefined) {
    return {
      costoHerrajes: price,
      costoTotal: price,
      precioRecomendado: price,
      precioMinimo: price,
      precioConIva: quotation.ivaActivo ? calcPrecioConIva(price, quotationTaxPercent(quotation)) : price,
    };
  }
  const { piezas, preciosPorPieza } = quotation;
  const linePrice = preciosPorPieza?.[index];
  // A list of another length belongs to other pieces.
  if (linePrice === undefined || preciosPorPieza?.length !== piezas.length) return {};
  return { precioRecomendado: linePrice / unitsOfSavedPiece(pieza) };
}
