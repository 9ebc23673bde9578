/*
 * Builds the starting objects of the earlier form, from a single formula up to a whole line. The
 * larger builders call the smaller ones, and each call makes new objects, so two new lines share
 * no part that a change could reach in both. Measures depend on the opening through formulas that
 * start from A, the height, or B, the base.
 */
import { clock } from '@/lib/platform/clock';
import { isoNow } from '@/lib/records/iso-now';
import { randomTag } from '@/lib/records/random-tag';
import type {
  CustomAdditionalProfileV1,
  CustomFormulaV1,
  CustomGridProfileV1,
  CustomHardwareV1,
  CustomHorizontalV1,
  CustomLineV1,
  CustomModulationV1,
  CustomProfileV1,
} from './types';
import { LEAF_COUNTS_V1 } from './values';

/** What the earlier editor starts from: a new line, and each element that can be added to it. */

/** The time first, so that ids of one device can't meet. */
export const generateId = (): string => clock.now().getTime().toString(36) + randomTag();

export const createDefaultFormula = (): CustomFormulaV1 => formula('A');

/**
 * The calculation skips nameless profiles, so a new one adds no cut until it is given a name.
 */
export function createDefaultProfile(posicion: CustomProfileV1['posicion'] = 'otro'): CustomProfileV1 {
  return { id: generateId(), nombre: '', formula: createDefaultFormula(), cantidad: 2, posicion };
}

export function createDefaultAdditionalProfile(): CustomAdditionalProfileV1 {
  return { id: generateId(), nombre: '', formula: createDefaultFormula(), cantidad: 1, aplicaPorHoja: false };
}

/**
 * Counts for nothing until it has both a name and a price above 0.
 */
export function createDefaultHardwareItem(): CustomHardwareV1 {
  return { id: generateId(), nombre: '', cantidadBase: 1, precio: 0, aplicaPorHoja: false };
}

export function createDefaultGridProfile(): CustomGridProfileV1 {
  return { id: generateId(), nombre: '', anchoPerfil: 2.5, precioMetroLineal: 0 };
}

export function createDefaultModulationHorizontal(hojas: number): CustomHorizontalV1[] {
  // Two separate calls give two ids; the spread renames the second horizontal and keeps its id.
  return [createDefaultHorizontal(hojas), { ...createDefaultHorizontal(hojas), nombre: 'Horizontal inferior' }];
}

/**
 * The order of the operations matters: the base is divided first and 2 comes off afterwards, so a
 * base of 150 with three leaves gives 48.
 */
export function createDefaultHorizontal(hojas: number): CustomHorizontalV1 {
  return {
    id: generateId(),
    nombre: 'Horizontal superior',
    formula: formula('B', ['/', hojas], ['-', 2]),
    cantidad: 1,
  };
}

/**
 * Two leaves are active at first. The other counts get horizontals and discounts as well, so
 * switching one on needs no further data.
 */
export function createDefaultModulations(): CustomModulationV1[] {
  return LEAF_COUNTS_V1.map((hojas) => ({
    hojas,
    activa: hojas === 2,
    horizontales: createDefaultModulationHorizontal(hojas),
    vidrioFija: { descuentoAltura: 3, descuentoBase: 2 },
    vidrioCorrediza: { descuentoAltura: 3, descuentoBase: 2 },
  }));
}

/** The line at a place in the workshop's list, counted from 0. */
export function createDefaultCustomLine(index: number): CustomLineV1 {
  // Read once, so that both times of a new line are equal.
  const now = isoNow();
  return {
    id: generateId(),
    nombre: `Línea Personalizada ${index + 1}`,
    serie: '',
    tipoApertura: 'corrediza',
    modulaciones: createDefaultModulations(),
    perfilesMarco: [
      profile('Cabezal', 'horizontal', formula('B'), 1),
      profile('Riel inferior', 'horizontal', formula('B'), 1),
      profile('Jamba izquierda', 'vertical', formula('A'), 1),
      profile('Jamba derecha', 'vertical', formula('A'), 1),
    ],
    perfilesHojaVertical: [
      profile('Vertical hoja (fijo)', 'vertical', formula('A', ['-', 3]), 2),
      profile('Vertical hoja (corredizo)', 'vertical', formula('A', ['-', 4]), 2),
    ],
    perfilesAdicionales: [],
    herrajes: [
      { id: generateId(), nombre: 'Carretillas', cantidadBase: 2, precio: 80, aplicaPorHoja: true },
      { id: generateId(), nombre: 'Jaladera', cantidadBase: 1, precio: 45, aplicaPorHoja: true },
      { id: generateId(), nombre: 'Cerradura', cantidadBase: 1, precio: 120, aplicaPorHoja: false },
    ],
    perfilesCuadricula: [],
    createdAt: now,
    updatedAt: now,
  };
}

type Operation = CustomFormulaV1['operations'][number];

/**
 * Takes the operations as pairs, in the order in which they are applied: '/' 2 and then '-' 2 turn
 * a base of 150 into 73. Without pairs the formula gives the plain height or base.
 */
function formula(
  variable: CustomFormulaV1['variable'],
  ...operations: [Operation['operator'], number][]
): CustomFormulaV1 {
  return { variable, operations: operations.map(([operator, value]) => ({ operator, value })) };
}

const profile = (
  nombre: string,
  posicion: CustomProfileV1['posicion'],
  cutLength: CustomFormulaV1,
  cantidad: number,
): CustomProfileV1 => ({ id: generateId(), nombre, formula: cutLength, cantidad, posicion });
