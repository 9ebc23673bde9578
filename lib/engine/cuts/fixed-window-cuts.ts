/*
 * Lists the frame cuts of a window that is one fixed pane: the 2-inch and 3-inch sizes share a
 * stepped frame and differ in the upright's discount, while the 4600 has a mitred tube.
 */
import { getProfessionalValue } from '@/lib/settings/professional';
import { cut, mitredCut } from './cut-line';
import type { CutLine } from '../types';

export function calcCortesVentanaFija2Pulg(width: number, height: number): CutLine[] {
  return steppedFrame(width, height - getProfessionalValue('fija2.bolsa_vertical'));
}

export function calcCortesVentanaFija3Pulg(width: number, height: number): CutLine[] {
  return steppedFrame(width, height - getProfessionalValue('fija3.bolsa_vertical'));
}

/**
 * No discount here, since mitred ends meet at the outer corners: 100 by 80 stays 100 and 80.
 */
export function calcCortesVentanaFija4600(width: number, height: number): CutLine[] {
  return [mitredCut('Fijo tubular horizontal', width, 2), mitredCut('Fijo tubular vertical', height, 2)];
}

/** The uprights stand between the horizontals. */
function steppedFrame(width: number, upright: number): CutLine[] {
  return [cut('Escalonado', width, 2), cut('Bolsa', upright, 2), cut('Junquillo', width, 2)];
}
