/*
 * Prices insect screens by area, from sizes in centimetres.
 */
import { roundTo } from '@/lib/records/rounding';
import type { MosquitoNetCalc } from './cost-types';

export function calcMosquitero(width: number, height: number, quantity: number, pricePerM2: number): MosquitoNetCalc {
  // Rounded before multiplying, so the total matches the unit price times the quantity.
  const precioUnitario = roundTo((width / 100) * (height / 100) * pricePerM2, 2);
  return {
    ancho: width,
    alto: height,
    cantidad: quantity,
    precioUnitario,
    precioTotal: roundTo(precioUnitario * quantity, 2),
  };
}
