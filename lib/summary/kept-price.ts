import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { calcCostoTotal } from '@/lib/engine/final-price';
import { calcCostoHerrajes } from '@/lib/engine/hardware-cost';
import type { HardwareLine } from '@/lib/engine/types';
import type { SavedPieceData } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';
import type { PricedLine } from './types';

/** The line of the piece in front, whose price of today counts the hardware that it would get now. */
export function withHardwareOfToday(
  line: PricedLine,
  { currentPieceData, hardwareOfToday }: { currentPieceData: SavedPieceData; hardwareOfToday: HardwareLine[] },
  { porcentajeUtilidad }: Pick<AppSettings, 'porcentajeUtilidad'>,
): PricedLine {
  const more = calcCostoHerrajes(hardwareOfToday) - calcCostoHerrajes(currentPieceData.herrajes);
  const moreOfLine = more * clampEqualPieces(line.pieza.cantidad);
  const { precioRecomendado } = calcCostoTotal(line.costoTotal, 0, moreOfLine, porcentajeUtilidad);
  return { ...line, priceOfToday: precioRecomendado };
}

/** Whether a line keeps a price that isn't today's. Units that were added in the history may have moved it by a cent each. */
export function isOldPrice({ pieza, precioRecomendado, priceOfToday }: PricedLine): boolean {
  const cents = Math.round(Math.abs(priceOfToday - precioRecomendado) * 100);
  return cents > clampEqualPieces(pieza.cantidad);
}
