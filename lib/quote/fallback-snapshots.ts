import type { Quotation } from '@/lib/history/types';
import { clampEqualPieces } from './equal-pieces';
import { timesUnits } from './piece-lines';
import type { UnitCalculationSnapshot } from './types';
import { createUnitCalculationSnapshot } from './unit-snapshot';

/** One unit of each piece of a quotation that was saved without calculations: every unit bears the same share. */
export function fallbackQuotationSnapshots(quotation: Quotation): UnitCalculationSnapshot[] {
  const piezas = quotation.piezas ?? [];
  const totalUnits = piezas.reduce((sum, { cantidad }) => sum + clampEqualPieces(cantidad), 0);
  const shareOf = (amount = 0) => amount / totalUnits;
  return piezas.map((pieza, index) => {
    const units = clampEqualPieces(pieza.cantidad);
    const areas = quotation.panelFillAreas?.filter(({ piezaId }) => piezaId === pieza.id);
    return createUnitCalculationSnapshot({
      pieza,
      // Cut lists are stored for one unit, everything else for the whole line.
      cortes: quotation.cortesPorPieza?.[index] ?? [],
      herrajes: timesUnits(quotation.herrajesPorPieza?.[index], 1 / units),
      costoAluminio: shareOf(quotation.costoAluminio),
      costoVidrio: shareOf(quotation.costoVidrio),
      costoPanelRelleno: shareOf(quotation.costoPanelRelleno),
      panelFillUsedCost: shareOf(quotation.panelFillUsedCost),
      panelFillBarsCost: shareOf(quotation.panelFillBarsCost),
      panelFillAreas: timesUnits(areas, 1 / units),
      panelFillChargeMethod: quotation.panelFillChargeMethod,
      costoHerrajes: shareOf(quotation.costoHerrajes),
      costoAccesoriosPuerta: shareOf(quotation.costoAccesoriosPuerta),
      costoColorExtra: 0,
      costoMosquitero: 0,
      costoTotal: shareOf(quotation.costoTotal),
      precioRecomendado: shareOf(quotation.precioBase ?? quotation.precioRecomendado),
      precioMinimo: shareOf(quotation.precioMinimo),
      precioConIva: shareOf(quotation.precioConIva),
    });
  });
}
