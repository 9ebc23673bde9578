/*
 * Lays out the cuts of a light door with fixed panels around it, one function for each
 * arrangement. Each takes the measures of the whole opening, cuts the profiles of the panels, and
 * hands what is left of width and height to the shared door calculation. The panels must therefore
 * leave a positive size for the door. Horizontal pieces of the panels share one deduction.
 */
import { getProfessionalValue } from '@/lib/settings/professional';
import { cut } from './cut-line';
import { calcCortesPuertaAbatible } from './door-cuts';
import type { CutLine, HorizontalProfiles } from '../types';

/** A light door under a fixed panel. */
export function calcCortesPuertaFijoSuperior(
  width: number,
  height: number,
  fixedHeight: number,
  leaves = 1,
  profiles?: HorizontalProfiles | null,
): CutLine[] {
  // The uprights run past door and panel alike. In an opening 240 high with a panel of 40, they
  // measure 240 and the door gets 200, at full width.
  return [
    cut('Bolsa vertical (fijo sup.)', height, 2),
    ...upperPanelCuts(width),
    ...doorCuts(width, height - fixedHeight, leaves, profiles),
  ];
}

/** A light door beside a fixed panel. */
export function calcCortesPuertaFijoLateral(
  width: number,
  height: number,
  fixedWidth: number,
  leaves = 1,
  profiles?: HorizontalProfiles | null,
): CutLine[] {
  // Nothing lies above the side panel, so it has both of its horizontal edges. An opening of 130
  // with a panel of 40 leaves a door of 90.
  return [
    cut('Bolsa vertical (fijo lat.)', height, 2),
    ...horizontalCuts(fixedWidth, 'fijo lat.', 2),
    ...doorCuts(width - fixedWidth, height, leaves, profiles),
  ];
}

/** A light door beside a fixed panel, with another above both. */
export function calcCortesPuertaFijoAmbos(
  width: number,
  height: number,
  fixedHeight: number,
  fixedWidth: number,
  leaves = 1,
  profiles?: HorizontalProfiles | null,
): CutLine[] {
  // The divider between panel and door ends at the upper panel, so it is shorter than the outer
  // uprights: 200 for an opening of 240 with 40 above.
  return [
    cut('Bolsa vertical (fijo)', height, 2),
    ...upperPanelCuts(width),
    cut('Bolsa vertical (divisor)', height - fixedHeight, 1),
    ...horizontalCuts(fixedWidth, 'fijo lat.', 1),
    ...doorCuts(width - fixedWidth, height - fixedHeight, leaves, profiles),
  ];
}

/** A light door between two fixed panels. */
export function calcCortesPuerta2Laterales(
  width: number,
  height: number,
  leftWidth: number,
  rightWidth: number,
  leaves = 1,
  profiles?: HorizontalProfiles | null,
): CutLine[] {
  // Each side panel brings its own two uprights of full height, four in all. The door loses both
  // widths: 200 with panels of 40 and 50 leaves 110.
  return [
    cut('Bolsa vertical (fijo izq.)', height, 2),
    ...horizontalCuts(leftWidth, 'fijo izq.', 2),
    cut('Bolsa vertical (fijo der.)', height, 2),
    ...horizontalCuts(rightWidth, 'fijo der.', 2),
    ...doorCuts(width - leftWidth - rightWidth, height, leaves, profiles),
  ];
}

/** A light door between two fixed panels, with another above all three. */
export function calcCortesPuerta2LateralesAntepecho(
  width: number,
  height: number,
  fixedHeight: number,
  leftWidth: number,
  rightWidth: number,
  leaves = 1,
  profiles?: HorizontalProfiles | null,
): CutLine[] {
  // Unlike the arrangement without an upper panel, only the two outer uprights have full height.
  // The inner ones stop below that panel, and each side panel has a single horizontal edge of its
  // own.
  return [
    cut('Bolsa vertical (fijo)', height, 2),
    ...upperPanelCuts(width),
    cut('Bolsa vertical (divisor izq.)', height - fixedHeight, 1),
    cut('Bolsa vertical (divisor der.)', height - fixedHeight, 1),
    ...horizontalCuts(leftWidth, 'fijo izq.', 1),
    ...horizontalCuts(rightWidth, 'fijo der.', 1),
    ...doorCuts(width - leftWidth - rightWidth, height - fixedHeight, leaves, profiles),
  ];
}

function upperPanelCuts(width: number): CutLine[] {
  // The upper panel spans the whole opening, side panels included, so callers pass the full width
  // and not that of the door.
  return [...horizontalCuts(width, 'fijo sup.', 2), cut('Tapa chambrana (fijo sup.)', betweenUprights(width), 1)];
}

/** Under an upper panel a side panel has only its lower edge; that of the upper panel is its upper one. */
function horizontalCuts(width: number, place: string, edges: 1 | 2): CutLine[] {
  // Both profiles take the same length and count, so they stay in pairs on every edge.
  return [
    cut(`Escalonado horizontal (${place})`, betweenUprights(width), edges),
    cut(`Junquillo horizontal (${place})`, betweenUprights(width), edges),
  ];
}

function betweenUprights(width: number): number {
  // Applied to the width of each panel by itself, not once to the opening.
  return width - getProfessionalValue('compuesto.puerta_fijo_horizontal');
}

function doorCuts(
  width: number,
  height: number,
  leaves: number,
  profiles: HorizontalProfiles | null | undefined,
): CutLine[] {
  // Every arrangement gets the same type of door; only its size, leaves and horizontal profiles
  // vary.
  return calcCortesPuertaAbatible(width, height, leaves, 'puro_vidrio', 0, profiles);
}
