import { roundTo } from '@/lib/records/rounding';
import { getProfessionalValue } from '@/lib/settings/professional';
import type { CutLine, DoorModulation, HorizontalProfiles } from '../types';
import { cut } from './cut-line';
import { buildHorizontalProfileCuts, normalizeHorizontalProfiles } from './horizontal-profiles';

/** A light swing door with one leaf or two. Its planks are counted with the fill, not here. */
export function calcCortesPuertaAbatible(
  width: number,
  height: number,
  leaves: number,
  modulation: DoorModulation,
  _plankCount: number,
  profiles?: HorizontalProfiles | null,
): CutLine[] {
  const rail = calcHorizontalPuerta(width, leaves);
  const rails = normalizeHorizontalProfiles(profiles, '3_pulgadas', 'puerta_abatible');
  return [
    cut('Batiente horizontal', width, 1),
    cut('Batiente vertical', height - getProfessionalValue('puerta_ligera.batiente_vertical'), 2),
    cut('Cerco chapa', calcVerticalPuerta(height), leaves === 1 ? 2 : 4),
    ...buildHorizontalProfileCuts(rail, leaves, rails),
    // Parts the glass from the planks.
    ...(modulation === 'mitad_vidrio_duela' ? [cut('Intermedio', rail, leaves)] : []),
  ];
}

/** The upright of a leaf. */
export function calcVerticalPuerta(height: number): number {
  return roundTo(height - getProfessionalValue('puerta_ligera.cerco_vertical'), 2);
}

/** The rail of a leaf. */
export function calcHorizontalPuerta(width: number, leaves: number): number {
  return leaves === 1
    ? roundTo(width - getProfessionalValue('puerta_ligera.horizontal_1'), 2)
    : roundTo((width - getProfessionalValue('puerta_ligera.horizontal_2')) / 2, 2);
}
