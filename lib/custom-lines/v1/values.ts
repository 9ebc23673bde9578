import type { CustomApertureTypeV1, CustomFormulaV1, CustomModulationV1, CustomProfileV1 } from './types';

/** What a stored line of the earlier form may say. */

export const APERTURE_TYPES_V1: readonly CustomApertureTypeV1[] = [
  'corrediza',
  'abatible',
  'fija',
  'proyectable',
  'oscilobatiente',
  'otro',
];

export const LEAF_COUNTS_V1: readonly CustomModulationV1['hojas'][] = [2, 3, 4, 6];

export const POSITIONS_V1: readonly CustomProfileV1['posicion'][] = ['horizontal', 'vertical', 'otro'];

export const OPERATORS_V1: readonly CustomFormulaV1['operations'][number]['operator'][] = ['+', '-', '*', '/'];

export const MOST_OPERATIONS_V1 = 4;

/** The choice that a value names, if it names one. */
export function choiceOf<T extends string>(choices: readonly T[], value: unknown): T | undefined {
  return choices.find((choice) => choice === value);
}

/** Early versions stored some numbers as text. Null: the value says none. */
export function readNumber(value: unknown): number | null {
  if (value !== null && !['number', 'string', 'boolean'].includes(typeof value)) return null;
  const number = Number(value);
  return Number.isFinite(number) ? number : null;
}
