/*
 * Derives the cut list of a bath enclosure from its opening, by deductions that are looked up by
 * name. Leaf sizes come from shared helpers, and the plastic is measured from the leaf and not
 * from the opening, so a change to a leaf deduction also moves its sheets. The configuration
 * decides whether both leaves slide or one is fixed.
 */
import { roundTo } from '@/lib/records/rounding';
import { getProfessionalValue } from '@/lib/settings/professional';
import type { BathConfig, CutLine } from '../types';
import { cut, mitredCut } from './cut-line';

/** A bath enclosure: its frame, its two leaves, and the plastic sheets in them, which are no profiles. */
export function calcCortesBano(width: number, height: number, config: BathConfig): CutLine[] {
  return [
    ...calcMarcoBano(width, height),
    ...calcHojasBano(width, height, config),
    ...calcPlasticosBano(width, height, config),
  ];
}

export function calcMarcoBano(width: number, height: number): CutLine[] {
  // Each frame profile has its own deduction, so the upper rail and the lower guide may differ in
  // length.
  return [
    cut('Riel superior', width - getProfessionalValue('bano.riel_superior'), 1),
    cut('Guía vertical', height - getProfessionalValue('bano.guia_vertical'), 2),
    cut('Guía horizontal', width - getProfessionalValue('bano.guia_horizontal'), 1),
  ];
}

export function calcHojasBano(width: number, height: number, config: BathConfig): CutLine[] {
  // An upper and a lower rail for each of the two leaves, alike in both configurations.
  const rails = mitredCut('Semilujo horizontal', leafWidth(width), 4);
  // Two sliding leaves share one upright length, so their four uprights make a single line; a
  // fixed leaf has its own.
  if (config === 'corredizo_corredizo') {
    return [mitredCut('Semilujo vertical (corredizo)', slidingUpright(height), 4), rails];
  }
  return [
    mitredCut('Semilujo vertical (fija)', fixedUpright(height), 2),
    mitredCut('Semilujo vertical (corrediza)', slidingUpright(height), 2),
    rails,
  ];
}

export function calcPlasticosBano(width: number, height: number, config: BathConfig): CutLine[] {
  // Taken off once from the full length of the leaf profile, not once per side.
  const inFrame = (length: number) => length - getProfessionalValue('bano.plastico');
  const sheetWidth = inFrame(leafWidth(width));
  if (config === 'corredizo_corredizo') {
    // A sheet takes two lines, one for its height and one for its width. The quantity of 2 counts
    // the sheets.
    return [cut('Plástico corredizo', inFrame(slidingUpright(height)), 2), cut('Plástico ancho', sheetWidth, 2)];
  }
  return [
    cut('Plástico fijo (alto)', inFrame(fixedUpright(height)), 1),
    cut('Plástico fijo (ancho)', sheetWidth, 1),
    cut('Plástico corredizo (alto)', inFrame(slidingUpright(height)), 1),
    cut('Plástico corredizo (ancho)', sheetWidth, 1),
  ];
}

/** Half the opening and half of what the two leaves overlap; not rounded. */
export function halfBathWidth(width: number): number {
  // If the addition were 4, an opening of 150 would give leaves of 77.
  return (width + getProfessionalValue('bano.semi_horizontal_adicional')) / 2;
}

/**
 * Rounded here so that rails and sheets start from the same leaf width.
 */
const leafWidth = (width: number) => roundTo(halfBathWidth(width), 2);
const fixedUpright = (height: number) => roundTo(height - getProfessionalValue('bano.semi_vertical_fija'), 2);
const slidingUpright = (height: number) => roundTo(height - getProfessionalValue('bano.semi_vertical_corrediza'), 2);
