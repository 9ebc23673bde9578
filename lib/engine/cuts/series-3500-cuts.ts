/*
 * Lists the cuts of the sliding window and the fixed tubular frame of series 3500. The window
 * takes its deductions from the workshop settings and gets the width of a leaf from a separate
 * function, whereas the fixed frame uses the opening as it is.
 */
import { roundTo } from '@/lib/records/rounding';
import { getProfessionalValue } from '@/lib/settings/professional';
import type { CutLine } from '../types';
import { cut, mitredCut } from './cut-line';

/** A sliding window of series 3500. */
export function calcCortes3500(width: number, height: number, leaves: number): CutLine[] {
  const rail = width - getProfessionalValue('s3500.cerco_horizontal');
  const leafHeight = height - getProfessionalValue('s3500.hoja_vertical');
  return [
    cut('Cerco Inferior', rail, 1),
    cut('Cerco Superior', rail, 1),
    cut('Cerco Lateral', height, 2),
    cut('Hoja Central', leafHeight, leaves === 3 || leaves === 4 ? 4 : 2),
    cut('Hoja Lateral', leafHeight, leaves === 4 ? 4 : 2),
    cut('Hoja de Ruedas', calcHoja3500Horizontal(width, leaves), 2 * leaves),
    ...(leaves === 4 ? [cut('Unión 4 hojas', height - getProfessionalValue('s3500.union_4'), 1)] : []),
  ];
}

/** The width of one leaf. Only three leaves overlap by more than the frame takes. */
export function calcHoja3500Horizontal(width: number, leaves: number): number {
  // The three-leaf setting is added, not subtracted: (240 + 1.2) / 3 = 80.4, against (300 - 2) / 4
  // = 74.5 for four leaves. A number other than three or four is divided as two leaves.
  if (leaves === 3) return roundTo((width + getProfessionalValue('s3500.hoja_horizontal_3')) / 3, 2);
  if (leaves === 4) return roundTo((width - getProfessionalValue('s3500.hoja_horizontal_4')) / 4, 2);
  return roundTo((width - getProfessionalValue('s3500.hoja_horizontal_2')) / 2, 2);
}

export function calcCortesFijoTubular3500(width: number, height: number): CutLine[] {
  return [
    mitredCut('Marco Fijo Tubular', width, 2),
    mitredCut('Marco Fijo Tubular', height, 2),
    cut('Junquillo Fijo', width, 2),
    cut('Junquillo Fijo', height, 2),
  ];
}
