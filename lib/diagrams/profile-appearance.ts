/*
 * Gives the measures that profiles are drawn with: thickness and grooves of the horizontal rails,
 * and the face widths of frame, leaf and muntins in centimetres. A piece's line decides first,
 * with the product refining it for serie_1400 and the rails for linea_nacional. Lines without an
 * entry end in the custom or the standard set. The scale class travels with the faces, and
 * muntinThickness reads both.
 */
import { getHorizontalProfileHeight } from '@/lib/engine/cuts/horizontal-profiles';
import type { HorizontalProfile, HorizontalProfiles, LineId } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import { ownValue } from '@/lib/records/own-value';
import { GRID_VISUAL_PROFILES } from './grid-profiles';
import type { HorizontalProfileAppearance, ProductVisualProfileMetrics } from './types';

const HORIZONTAL_PROFILE_LOOKS: Readonly<Record<string, Omit<HorizontalProfileAppearance, 'name'>>> = {
  'Zoclo 2 venas': { thicknessRatio: 0.12, grooves: 2 },
  'Zoclo 1 vena': { thicknessRatio: 0.085, grooves: 1 },
  'Zoclo-Cabezal': { thicknessRatio: 0.075, grooves: 1 },
};

export function profileAppearance(name: HorizontalProfile): HorizontalProfileAppearance {
  // A name without a look of its own is drawn thin and without grooves.
  return { name, ...(ownValue(HORIZONTAL_PROFILE_LOOKS, name) ?? { thicknessRatio: 0.055, grooves: 0 }) };
}

type ScaleClass = ProductVisualProfileMetrics['scaleClass'];

/** Leaves with the same profile all around; a rail that differs is put over it. */
const faces = (
  scaleClass: ScaleClass,
  frameFaceCm: number,
  leafFaceCm: number,
  gridFaceCm: number,
): ProductVisualProfileMetrics => ({
  frameFaceCm,
  leafFaceCm,
  leafVerticalFaceCm: leafFaceCm,
  leafTopFaceCm: leafFaceCm,
  leafBottomFaceCm: leafFaceCm,
  gridFaceCm,
  scaleClass,
});

/**
 * Four lines share this one object, which is why visualProfileMetrics hands out a copy.
 */
const EUROPEAN_FACES = faces('national_spanish', 4.1, 6.4, 3.6);

/**
 * The scale class of serie_50 is the monumental one, but its faces of 13 and 4.2 cm differ, so
 * muntinThickness still measures its bars.
 */
const LINE_FACES: Readonly<Partial<Record<LineId, ProductVisualProfileMetrics>>> = {
  serie_50: faces('serie1400_monumental', 4.6, 13, 4.2),
  serie_80: faces('national_spanish', 4.6, 7.2, 4.2),
  serie_4600: EUROPEAN_FACES,
  serie_3500: EUROPEAN_FACES,
  serie_4000: EUROPEAN_FACES,
  serie_8500: EUROPEAN_FACES,
};

/** How wide the profiles of a piece show themselves, in centimetres. */
export function visualProfileMetrics(
  piece: Pick<QuotePiece, 'producto' | 'linea' | 'pulgadas' | 'gridSystem1400'>,
  rails: HorizontalProfiles,
): ProductVisualProfileMetrics {
  if (piece.linea === 'serie_1400') return series1400Faces(piece);
  if (piece.linea === 'linea_nacional') {
    // Rail heights depend on the inches and the product as well as the name, so they can't stand
    // in a table by line.
    const railHeight = (name: HorizontalProfile) => getHorizontalProfileHeight(name, piece.pulgadas, piece.producto);
    return {
      ...faces('national_spanish', 2.5, 6, 3.5),
      leafTopFaceCm: railHeight(rails.superior),
      leafBottomFaceCm: railHeight(rails.inferior),
    };
  }
  const known = ownValue(LINE_FACES, piece.linea);
  if (known) return { ...known };
  // The custom test comes last: a custom_line product in serie_80 keeps the faces of serie_80,
  // although visualStyleFamily calls it custom.
  return isCustomLine(piece) ? faces('custom', 3.5, 5.1, 3) : faces('standard', 3.2, 5, 3.2);
}

export const isCustomLine = ({ producto, linea }: Pick<QuotePiece, 'producto' | 'linea'>): boolean =>
  linea === 'linea_personalizada' || producto === 'custom_line';

function series1400Faces({
  producto,
  gridSystem1400,
}: Pick<QuotePiece, 'producto' | 'gridSystem1400'>): ProductVisualProfileMetrics {
  // A missing system means barrotillo_recercado here, with 2.8 cm, and not the intermedio_nacional
  // that getGridVisualProfile falls back to.
  const grid = ownValue(GRID_VISUAL_PROFILES, gridSystem1400) ?? GRID_VISUAL_PROFILES.barrotillo_recercado;
  // With pilastra_monumental the muntins have the leaf's 13 cm too, the case in which
  // muntinThickness draws both alike.
  if (producto === 'puerta_monumental_1400') return faces('serie1400_monumental', 4, 13, grid.faceCm);
  if (producto === 'puerta_1hoja_1400' || producto === 'puerta_2hojas_1400') {
    // The taller bottom rail has to follow the spread, which would otherwise set it back to 5.
    return { ...faces('serie1400_door', 4.5, 5, grid.faceCm), leafBottomFaceCm: 10.5 };
  }
  return faces('serie1400_window', 3.5, 4, grid.faceCm);
}
