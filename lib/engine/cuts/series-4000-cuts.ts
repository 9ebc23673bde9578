/*
 * Makes the cut lists of hinged windows and doors of series 4000. Each calculator names its
 * product, leaf profile and number of leaves, and may prepare one closing profile from its own
 * setting; `leafCuts` then assembles the list in a fixed order. Frame and leaf are mitred, closing
 * profile and beads are cut square.
 */
import { getProfessionalValue } from '@/lib/settings/professional';
import { mitredCut, squareCut } from './cut-line';
import { calcHojaAbatible, type HingedSeriesProduct } from './series-leaf-sizes';
import type { CutLine } from '../types';

export function calcCortes4000Ventana1Hoja(width: number, height: number): CutLine[] {
  return leafCuts('ventana_1hoja_4000', width, height, 'Hoja Ventana', 1);
}

export function calcCortes4000Ventana2Hojas(width: number, height: number): CutLine[] {
  const inverter = squareCut('Inversora', height - getProfessionalValue('s4000.v2_inversora'), 1);
  return leafCuts('ventana_2hojas_4000', width, height, 'Hoja Ventana', 2, inverter);
}

/**
 * A single door leaf still gets a closing profile, which the single window leaf doesn't: 210 less
 * 8.2 gives 201.8 in the tests.
 */
export function calcCortes4000Puerta1Hoja(width: number, height: number): CutLine[] {
  const drive = squareCut('Arrastre Puerta', height - getProfessionalValue('s4000.p1_arrastre'), 1);
  return leafCuts('puerta_1hoja_4000', width, height, 'Hoja Puerta', 1, drive);
}

/** A tilt-and-turn door differs in its hardware only. */
export const calcCortes4000Oscilobatiente = calcCortes4000Puerta1Hoja;

export function calcCortes4000Puerta2Hojas(width: number, height: number): CutLine[] {
  const inverter = squareCut('Inversora', height - getProfessionalValue('s4000.p2_inversora'), 1);
  return leafCuts('puerta_2hojas_4000', width, height, 'Hoja Puerta', 2, inverter);
}

/** Doors stand in the frame of the windows. `closing` is the profile that the leaf shuts against. */
function leafCuts(
  product: HingedSeriesProduct,
  width: number,
  height: number,
  leafProfile: string,
  leaves: number,
  closing?: CutLine,
): CutLine[] {
  // The product id selects the leaf's deductions, so it must agree with `leaves`, which only
  // multiplies the pieces. The closing profile goes between leaf and beads, and the tests compare
  // that order.
  const leaf = calcHojaAbatible(product, width, height);
  return [
    mitredCut('Marco Ventana', height, 2),
    mitredCut('Marco Ventana', width, 2),
    mitredCut(leafProfile, leaf.height, 2 * leaves),
    mitredCut(leafProfile, leaf.width, 2 * leaves),
    ...(closing ? [closing] : []),
    squareCut('Junquillo', leaf.height, 2 * leaves),
    squareCut('Junquillo', leaf.width, 2 * leaves),
  ];
}
