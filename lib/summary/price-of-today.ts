import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { calcCostoTotal } from '@/lib/engine/final-price';
import { calcCostoHerrajes } from '@/lib/engine/hardware-cost';
import type { HardwareLine } from '@/lib/engine/types';
import type { PieceLineData, SavedPieceData } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';

/** What the line of the piece in front would sell for if it were quoted now, with the hardware that it would get. */
export function priceOfToday(
  { pieza, costoTotal }: PieceLineData,
  { currentPieceData, hardwareOfToday }: { currentPieceData: SavedPieceData; hardwareOfToday: HardwareLine[] },
  { porcentajeUtilidad }: Pick<AppSettings, 'porcentajeUtilidad'>,
): number {
  const more = calcCostoHerrajes(hardwareOfToday) - calcCostoHerrajes(currentPieceData.herrajes);
  const moreOfLine = more * clampEqualPieces(pieza.cantidad);
  return calcCostoTotal(costoTotal, 0, moreOfLine, porcentajeUtilidad).precioRecomendado;
}

/** Whether a line keeps a price that isn't today's. Units that were added in the history may have moved it by a cent each. */
export function isOldPrice({ pieza, precioRecomendado }: PieceLineData, today: number): boolean {
  const cents = Math.round(Math.abs(today - precioRecomendado) * 100);
  return cents > clampEqualPieces(pieza.cantidad);
}
