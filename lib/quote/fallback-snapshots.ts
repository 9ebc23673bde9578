/*
 * Rebuilds per-unit calculation snapshots from a quotation's stored totals. It counts the units of
 * all pieces, divides each stored amount by that count, and hands the shares to
 * createUnitCalculationSnapshot with the piece's own cuts, hardware and fill areas. Money is
 * therefore spread evenly, while materials stay with their piece.
 */
import { quotationBasePrice } from './base-price';
import { unitsOfSavedPiece } from './free-form-piece';
import { ofOneUnit } from './piece-lines';
import type { Quotation } from './quotation';
import type { UnitCalculationSnapshot } from './types';
import { createUnitCalculationSnapshot } from './unit-snapshot';

/** One unit of each piece of a quotation that was saved without calculations: every unit bears the same share. */
export function fallbackQuotationSnapshots(quotation: Quotation): UnitCalculationSnapshot[] {
  const piezas = quotation.piezas ?? [];
  const totalUnits = piezas.reduce((sum, piece) => sum + unitsOfSavedPiece(piece), 0);
  const basePrice = quotationBasePrice(quotation);
  // A missing amount counts as 0. With pieces of 2 and 1 units, a cost of 900 gives 300 per unit
  // for both. Without pieces the total is 0, but then nothing calls this.
  const shareOf = (amount = 0) => amount / totalUnits;
  return piezas.map((pieza, index) => {
    const units = unitsOfSavedPiece(pieza);
    // Areas are matched by piece id, but cuts and hardware by position, so those lists must keep
    // the order of piezas.
    const areas = quotation.panelFillAreas?.filter(({ piezaId }) => piezaId === pieza.id);
    return createUnitCalculationSnapshot({
      pieza,
      // Cut lists are stored for one unit, everything else for the whole line.
      cortes: quotation.cortesPorPieza?.[index] ?? [],
      herrajes: ofOneUnit(quotation.herrajesPorPieza?.[index], units),
      costoAluminio: shareOf(quotation.costoAluminio),
      costoVidrio: shareOf(quotation.costoVidrio),
      costoPanelRelleno: shareOf(quotation.costoPanelRelleno),
      panelFillUsedCost: shareOf(quotation.panelFillUsedCost),
      panelFillBarsCost: shareOf(quotation.panelFillBarsCost),
      panelFillAreas: ofOneUnit(areas, units),
      panelFillChargeMethod: quotation.panelFillChargeMethod,
      costoHerrajes: shareOf(quotation.costoHerrajes),
      costoAccesoriosPuerta: shareOf(quotation.costoAccesoriosPuerta),
      costoColorExtra: 0,
      costoMosquitero: 0,
      costoTotal: shareOf(quotation.costoTotal),
      precioRecomendado: shareOf(basePrice),
      precioMinimo: shareOf(quotation.precioMinimo),
      precioConIva: shareOf(quotation.precioConIva),
    });
  });
}
