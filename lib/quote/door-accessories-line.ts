import { calculateDoorAccessoriesQuoteCost, isSwingDoorProduct } from '@/lib/engine/door-accessories';
import type { SavedPieceData } from './types';

/** The accessories of a whole piece line: a door's sill and adapter bars are bought once for it, handles for every unit. */
export function doorAccessoriesLineCost({ pieza, costoAccesoriosPuerta = 0 }: SavedPieceData, units: number): number {
  return pieza.doorAccessories && isSwingDoorProduct(pieza.producto)
    ? calculateDoorAccessoriesQuoteCost(pieza.doorAccessories, units)
    : costoAccesoriosPuerta * units;
}
