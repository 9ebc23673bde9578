/*
 * Lists the cuts of a series 50 door straight from the opening, with a workshop deduction for each
 * kind of profile and no leaf size worked out in between. The mitred uprights keep the full
 * height; a width of 90 gives a head of 84.9, which the horizontal beads share.
 */
import { getProfessionalValue } from '@/lib/settings/professional';
import { mitredCut, squareCut } from './cut-line';
import type { CutLine } from '../types';

export function calcCortesSerie50Puerta1Hoja(width: number, height: number): CutLine[] {
  const head = width - getProfessionalValue('s50.batiente_horizontal');
  const upright = height - getProfessionalValue('s50.cerco_vertical');
  return [
    mitredCut('Batiente', head, 1),
    mitredCut('Batiente', height, 2),
    squareCut('Cerco Lujo', upright, 2),
    squareCut('Zoclo Lujo', width - getProfessionalValue('s50.zoclo'), 2),
    squareCut('Junquillo', upright, 4),
    squareCut('Junquillo', head, 4),
    squareCut('Sello de Hermeticidad', width - getProfessionalValue('s50.sello'), 2),
  ];
}

/** The series has one cut list for both doors. */
export const calcCortesSerie50Puerta2Hojas = calcCortesSerie50Puerta1Hoja;
