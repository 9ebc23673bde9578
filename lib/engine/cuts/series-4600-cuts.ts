import { roundTo } from '@/lib/records/rounding';
import { getProfessionalValue } from '@/lib/settings/professional';
import type { CutLine } from '../types';
import { cut, mitredCut } from './cut-line';

/** A sliding window of series 4600: its frame, then its leaves. */
export function calcCortes4600(width: number, height: number, leaves: number): CutLine[] {
  const union = calcUnion4Hojas4600(height, leaves);
  return [
    ...calcMarco4600(width, height, leaves),
    cut('Hoja perimetral vertical', calcHojas4600Vertical(height), 2 * leaves),
    cut('Hoja perimetral horizontal', calcHojas4600Horizontal(width, leaves), 2 * leaves),
    calcTapaHojaCentral4600(height, leaves),
    ...(union ? [union] : []),
  ];
}

export function calcCortes4600FijoSuperior(
  width: number,
  height: number,
  fixedHeight: number,
  leaves: number,
): CutLine[] {
  return [...fixedPaneCuts(width, fixedHeight, 'fijo sup.'), ...calcCortes4600(width, height - fixedHeight, leaves)];
}

export function calcCortes4600FijoInferior(
  width: number,
  height: number,
  fixedHeight: number,
  leaves: number,
): CutLine[] {
  return [...calcCortes4600(width, height - fixedHeight, leaves), ...fixedPaneCuts(width, fixedHeight, 'fijo inf.')];
}

export function calcCortes4600FijoAmbos(
  width: number,
  height: number,
  upperHeight: number,
  lowerHeight: number,
  leaves: number,
): CutLine[] {
  return [
    ...fixedPaneCuts(width, upperHeight, 'fijo sup.'),
    ...calcCortes4600FijoInferior(width, height - upperHeight, lowerHeight, leaves),
  ];
}

/** The fixed panels alone, "superior", "inferior" or "ambos". */
export function calcCortes4600ConFijo(
  width: number,
  _height: number,
  _leaves: number,
  position: string,
  upperHeight: number,
  lowerHeight: number,
): CutLine[] {
  return [
    ...(['superior', 'ambos'].includes(position) ? fixedPaneCuts(width, upperHeight, 'fijo sup.') : []),
    ...(['inferior', 'ambos'].includes(position) ? fixedPaneCuts(width, lowerHeight, 'fijo inf.') : []),
  ];
}

export function calcTipoMarco4600(leaves: number): string {
  return `Marco ${tracks(leaves)} vías`;
}

export function calcMarco4600(width: number, height: number, leaves = 2): CutLine[] {
  const frame = `Marco perimetral ${tracks(leaves)} vías`;
  return [cut(`${frame} horizontal`, width, 2), cut(`${frame} vertical`, height, 2)];
}

export function calcHojas4600Vertical(height: number): number {
  return roundTo(height - getProfessionalValue('s4600.hoja_vertical'), 2);
}

/** From three leaves on they overlap by more than the frame takes, so together they are wider than the opening. */
const LEAF_OVERLAPS = {
  3: 's4600.hoja_horizontal_3',
  4: 's4600.hoja_horizontal_4',
  6: 's4600.hoja_horizontal_6',
} as const;

/** The rail of one leaf; 0 for a number of leaves that the series isn't made with. */
export function calcHojas4600Horizontal(width: number, leaves: number): number {
  if (leaves === 2) return roundTo((width - getProfessionalValue('s4600.hoja_horizontal_2')) / 2, 2);
  if (leaves !== 3 && leaves !== 4 && leaves !== 6) return 0;
  return roundTo((width + getProfessionalValue(LEAF_OVERLAPS[leaves])) / leaves, 2);
}

/** Covers where leaves meet, by number of leaves. */
const CENTRE_COVERS: Partial<Record<number, number>> = { 2: 2, 3: 4, 4: 4, 6: 8 };

export function calcTapaHojaCentral4600(height: number, leaves: number): CutLine {
  return cut('Tapa hoja central', height - getProfessionalValue('s4600.tapa_central'), CENTRE_COVERS[leaves] ?? 0);
}

/** Joins the two leaves that meet in the middle; other numbers of leaves have no such pair. */
export function calcUnion4Hojas4600(height: number, leaves: number): CutLine | null {
  if (leaves !== 4 && leaves !== 6) return null;
  return cut('Perfil unión', height - getProfessionalValue('s4600.union'), 1);
}

function tracks(leaves: number): number {
  return leaves === 3 || leaves === 6 ? 3 : 2;
}

function fixedPaneCuts(width: number, height: number, place: string): CutLine[] {
  return [
    mitredCut(`Fijo tubular horizontal (${place})`, width, 2),
    mitredCut(`Fijo tubular vertical (${place})`, height, 2),
    cut(`Junquillo horizontal (${place})`, width, 2),
    cut(`Junquillo vertical (${place})`, height, 2),
  ];
}
