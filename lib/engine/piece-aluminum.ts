import { roundTo } from '@/lib/records/rounding';
import type { AppSettings } from '@/lib/settings/types';
import { calcCostoAluminio } from './aluminum-cost';
import type { ConfiguredPiece } from './piece-types';
import type { CutLine } from './types';

/** What the cuts of a piece cost, prorated by length; the frames of lights in a door have price tables of their own. */
export function calcPieceAluminum(
  { producto, linea, pulgadas }: Pick<ConfiguredPiece, 'producto' | 'linea' | 'pulgadas'>,
  cortes: readonly CutLine[],
  finishId: string,
  settings: AppSettings,
): number {
  const cuts = cortes.filter(({ sourceProfileCategory }) => !sourceProfileCategory);
  // Profiles of an earlier custom line have no prices: they cost as much as those of a small national window.
  const cost =
    producto === 'custom_line'
      ? calcCostoAluminio(cuts, settings, 'linea_nacional', '2_pulgadas', finishId, producto)
      : calcCostoAluminio(cuts, settings, linea, pulgadas, finishId, producto);
  return roundTo(cost + calcInternalFrameAluminum(cortes, settings), 2);
}

/** The frames of the lights that are set into a door; every cut carries its finish. */
export function calcInternalFrameAluminum(cortes: readonly CutLine[], settings: AppSettings): number {
  const ofCategory = (category: CutLine['sourceProfileCategory']) =>
    cortes.filter(({ sourceProfileCategory }) => sourceProfileCategory === category);
  const doorCuts = ofCategory('puerta_abatible');
  const seriesCuts = ofCategory('serie_1400');
  return roundTo(
    calcCostoAluminio(doorCuts, settings, 'linea_nacional', '3_pulgadas', undefined, 'puerta_abatible') +
      calcCostoAluminio(seriesCuts, settings, 'serie_1400', undefined, undefined, 'puerta_1hoja_1400'),
    2,
  );
}
