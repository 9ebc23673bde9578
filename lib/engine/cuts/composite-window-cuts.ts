/*
 * Builds the cut list of a national sliding window that shares its outer frame height with fixed
 * panels above, below or at both places. The exported functions take the panel heights off the
 * total and hand the rest to calcCortesNacional, so window and panels together fill the given
 * height. Panel lines come from two private helpers, which take their discounts from the
 * professional settings by profile size. Lines run from top to bottom.
 */
import { getProfessionalValue } from '@/lib/settings/professional';
import { cut } from './cut-line';
import { calcCortesNacional } from './national-window-cuts';
import type { CutLine, HorizontalProfiles, ProfileInches, TwoLeafConfig } from '../types';

/** A sliding window of the national line under a fixed panel. */
export function calcCortesVentanaFijoSuperior(
  width: number,
  height: number,
  fixedHeight: number,
  pulgadas: ProfileInches,
  leaves: number,
  twoLeafConfig: TwoLeafConfig = 'fija_corrediza',
  profiles?: HorizontalProfiles | null,
): CutLine[] {
  return [
    ...upperPanelCuts(width, fixedHeight, pulgadas),
    ...calcCortesNacional(width, height - fixedHeight, leaves, pulgadas, twoLeafConfig, profiles),
  ];
}

/**
 * The panel goes after the window, and all its lines keep the full width; a total of 200 with a
 * panel of 50 leaves a window 150 high.
 */
export function calcCortesVentanaFijoInferior(
  width: number,
  height: number,
  fixedHeight: number,
  pulgadas: ProfileInches,
  leaves: number,
  twoLeafConfig: TwoLeafConfig = 'fija_corrediza',
  profiles?: HorizontalProfiles | null,
): CutLine[] {
  return [
    ...calcCortesNacional(width, height - fixedHeight, leaves, pulgadas, twoLeafConfig, profiles),
    ...lowerPanelCuts(width, fixedHeight, pulgadas),
  ];
}

export function calcCortesVentanaFijoAmbos(
  width: number,
  height: number,
  upperHeight: number,
  lowerHeight: number,
  pulgadas: ProfileInches,
  leaves: number,
  twoLeafConfig: TwoLeafConfig = 'fija_corrediza',
  profiles?: HorizontalProfiles | null,
): CutLine[] {
  // Both panels come off before the window's own discounts: 200 - 50 - 50 leaves 100.
  const windowHeight = height - upperHeight - lowerHeight;
  return [
    ...upperPanelCuts(width, upperHeight, pulgadas),
    ...calcCortesNacional(width, windowHeight, leaves, pulgadas, twoLeafConfig, profiles),
    ...lowerPanelCuts(width, lowerHeight, pulgadas),
  ];
}

/** Its lower edge is the window's own frame, which gets a cover. */
function upperPanelCuts(width: number, height: number, pulgadas: ProfileInches): CutLine[] {
  // With a 3-inch discount of 2.9, a panel 50 high gets uprights of 47.1.
  const upright =
    height -
    getProfessionalValue(pulgadas === '2_pulgadas' ? 'compuesto.fijo_superior_2' : 'compuesto.fijo_superior_3');
  return [
    cut('Tapa chambrana (fijo sup.)', width, 1),
    cut('Escalonado horizontal (fijo sup.)', width, 1),
    cut('Escalonado vertical (fijo sup.)', upright, 2),
    cut('Junquillo horizontal (fijo sup.)', width, 1),
    cut('Junquillo vertical (fijo sup.)', upright, 2),
  ];
}

/**
 * Unlike the upper panel, this one has horizontals at both edges, hence two of each, and a joining
 * moulding towards the window.
 */
function lowerPanelCuts(width: number, height: number, pulgadas: ProfileInches): CutLine[] {
  const upright =
    height -
    getProfessionalValue(pulgadas === '2_pulgadas' ? 'compuesto.fijo_inferior_2' : 'compuesto.fijo_inferior_3');
  return [
    cut('Moldura unión (fijo inf.)', width, 1),
    cut('Escalonado horizontal (fijo inf.)', width, 2),
    cut('Escalonado vertical (fijo inf.)', upright, 2),
    cut('Junquillo horizontal (fijo inf.)', width, 2),
    cut('Junquillo vertical (fijo inf.)', upright, 2),
  ];
}
