/*
 * Builds the cut lists of the hinged windows and doors of series 1400. Each calculator asks
 * `calcHojaAbatible` for the leaf under its own product id, then lists frame, leaf and bead
 * profiles, with the workshop's adjustable deductions taken off the opening. Windows share one
 * helper, while the doors spell out their own lists. Labels and their order are part of the
 * result, because later steps find a cut by its label.
 */
import { getProfessionalValue } from '@/lib/settings/professional';
import { cut, mitredCut } from './cut-line';
import { calcHojaAbatible } from './series-leaf-sizes';
import type { CutLine } from '../types';

export function calcCortes1400Ventana1Hoja(width: number, height: number): CutLine[] {
  const leaf = calcHojaAbatible('ventana_abatible_1400', width, height);
  return windowCuts(width, height, leaf.width, leaf.height, 1);
}

/** A projecting window is hung from above, but cut the same. */
export const calcCortes1400Proyectante = calcCortes1400Ventana1Hoja;

/**
 * The post is added once, however many leaf pieces there are. For 160 × 120 the tests expect
 * leaves of 77.2 × 115.8, four pieces each way, and one post of 110.7.
 */
export function calcCortes1400Ventana2Hojas(width: number, height: number): CutLine[] {
  const leaf = calcHojaAbatible('ventana_2hojas_1400', width, height);
  return [
    ...windowCuts(width, height, leaf.width, leaf.height, 2),
    cut('Pilastra Ventana', height - getProfessionalValue('s1400.v2_pilastra'), 1),
  ];
}

/**
 * Frame pieces stay at two each way, while leaf and bead pieces grow with `leaves`. Beads take the
 * full leaf size, with no deduction of their own.
 */
function windowCuts(width: number, height: number, leafWidth: number, leafHeight: number, leaves: number): CutLine[] {
  return [
    cut('Marco perimetral ventana horizontal', width, 2),
    cut('Marco perimetral ventana vertical', height, 2),
    cut('Hoja perimetral ventana horizontal', leafWidth, 2 * leaves),
    cut('Hoja perimetral ventana vertical', leafHeight, 2 * leaves),
    cut('Junquillo horizontal', leafWidth, 2 * leaves),
    cut('Junquillo vertical', leafHeight, 2 * leaves),
  ];
}

/** Glazing beads of the plain doors are cut from lengths as long as a leaf's part of the opening. */
export function calcCortes1400Puerta1Hoja(width: number, height: number): CutLine[] {
  const leaf = calcHojaAbatible('puerta_1hoja_1400', width, height);
  return [
    cut('Marco liso puerta horizontal', width, 1),
    cut('Marco liso puerta vertical', height, 2),
    cut('Pilastra puerta horizontal', leaf.width, 1),
    cut('Pilastra puerta vertical', leaf.height, 2),
    cut('Zoclo inferior', width - getProfessionalValue('s1400.p1_zoclo'), 1),
    cut('Junquillo vertical', height, 2),
    cut('Junquillo horizontal', width, 2),
  ];
}

/**
 * The deduction for the bottom rail covers both leaves, so it comes off before halving: a width of
 * 160 less 30 leaves 130, which gives two rails of 65.
 */
export function calcCortes1400Puerta2Hojas(width: number, height: number): CutLine[] {
  const leaf = calcHojaAbatible('puerta_2hojas_1400', width, height);
  return [
    cut('Marco liso puerta horizontal', width, 1),
    cut('Marco liso puerta vertical', height, 2),
    cut('Pilastra puerta vertical', leaf.height, 4),
    cut('Pilastra puerta horizontal', leaf.width, 2),
    cut('Zoclo inferior', (width - getProfessionalValue('s1400.p2_zoclo')) / 2, 2),
    cut('Pilastra Ventana', height - getProfessionalValue('s1400.p2_pilastra'), 1),
    cut('Junquillo vertical', height, 4),
    cut('Junquillo horizontal', width / 2, 4),
  ];
}

/**
 * Unlike the plain doors, the beads here follow the leaf and not the opening: a door of 100 × 240
 * has beads of 92.7 and 235.7.
 */
export function calcCortes1400PuertaMonumental(width: number, height: number): CutLine[] {
  const leaf = calcHojaAbatible('puerta_monumental_1400', width, height);
  return [
    cut('Marco curvo puerta vertical', height, 2),
    cut('Marco curvo puerta horizontal', width, 1),
    mitredCut('Hoja monumental vertical', leaf.height, 2),
    mitredCut('Hoja monumental horizontal', leaf.width, 1),
    cut('Junquillo vertical', leaf.height, 2),
    cut('Junquillo horizontal', leaf.width, 2),
    cut('Zoclo inferior', width - getProfessionalValue('s1400.pm_zoclo'), 1),
  ];
}
