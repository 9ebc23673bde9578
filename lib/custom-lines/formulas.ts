/*
 * Turns a formula, made of the base or the height and a list of operations, into a length and into
 * the text that shows it. Evaluating starts from the chosen measure and carries one running value
 * through the operations from left to right, with no precedence of × over +. The text nests its
 * parentheses in that same order, so what is shown is what is calculated. A formula that can't be
 * evaluated comes back as a code with a Spanish message.
 */
import { ownValue } from '@/lib/records/own-value';
import { roundHalfUp } from '@/lib/records/rounding';
import type { CustomFormulaErrorCode, CustomFormulaResult } from './result-types';
import type { CustomFormula, CustomFormulaOperation, CustomFormulaOperator } from './types';

/** The opening, in centimetres. */
interface OpeningMeasures {
  base: number;
  height: number;
}

/**
 * PARAMETER_MISSING is left out because its message names the parameter and is put together where
 * it occurs.
 */
const MESSAGES: Record<Exclude<CustomFormulaErrorCode, 'PARAMETER_MISSING'>, string> = {
  FORMULA_MISSING: 'Completa la fórmula.',
  VARIABLE_INVALID: 'Selecciona BASE o ALTURA e ingresa medidas válidas.',
  OPERATION_INVALID: 'Cada operación necesita un número válido.',
  DIVISION_BY_ZERO: 'No se puede dividir entre cero.',
  RESULT_NOT_FINITE: 'La fórmula no produce una medida válida.',
  RESULT_NOT_POSITIVE: 'La medida calculada debe ser mayor que cero.',
};

/** The measure that a formula gives for an opening, or what keeps it from giving one. */
export function evaluateCustomFormula(
  formula: CustomFormula | null,
  measures: OpeningMeasures,
  parameters: Record<string, number> = {},
): CustomFormulaResult {
  // Made before the null check, as failures carry the text too; a null formula has a text of its
  // own.
  const expression = formatCustomFormula(formula);
  const failure = (code: keyof typeof MESSAGES): CustomFormulaResult => ({
    ok: false,
    code,
    message: MESSAGES[code],
    expression,
  });

  if (!formula) return failure('FORMULA_MISSING');
  const start = startingMeasure(formula, measures);
  if (start === null) return failure('VARIABLE_INVALID');

  let measure = start;
  for (const operation of formula.operations) {
    const key = parameterName(operation);
    // A parameter name wins over the operation's own number, which is no fallback: a missing
    // parameter ends the evaluation.
    const operand = key ? ownValue(parameters, key) : operation.value;
    if (key && !Number.isFinite(operand)) {
      return { ok: false, code: 'PARAMETER_MISSING', message: `Falta el parámetro ${key}.`, expression };
    }
    if (typeof operand !== 'number' || !Number.isFinite(operand)) return failure('OPERATION_INVALID');
    // Without this check the Infinity or NaN would only surface after the loop, as the less
    // telling RESULT_NOT_FINITE.
    if (operation.operator === '/' && operand === 0) return failure('DIVISION_BY_ZERO');
    measure = applyOperator(measure, operation.operator, operand);
  }

  // Finite operands can still overflow, as 1e308 × 10 does.
  if (!Number.isFinite(measure)) return failure('RESULT_NOT_FINITE');
  // Only the end result has to be positive: (10 - 20) × -1 passes through -10 and gives 10.
  if (measure <= 0) return failure('RESULT_NOT_POSITIVE');
  return { ok: true, value: roundHalfUp(measure, formula.precision), expression };
}

/** As the builder shows it: "((BASE - 3 cm) ÷ 2)". */
export function formatCustomFormula(formula: CustomFormula | null): string {
  if (!formula) return 'Fórmula incompleta';
  return formula.operations.reduce(
    (text, operation) => `(${text} ${operatorSign(operation.operator)} ${operandText(operation)})`,
    formula.variable === 'B' ? 'BASE' : 'ALTURA',
  );
}

/** The height ("A") or base ("B") itself, from which the builder's formulas start. */
export const plainFormula = (variable: CustomFormula['variable']): CustomFormula => ({
  variable,
  operations: [],
  precision: 2,
});

/** The operations with one of them at another place; places outside the list change nothing. */
export function moveFormulaOperation(
  operations: readonly CustomFormulaOperation[],
  fromIndex: number,
  toIndex: number,
): CustomFormulaOperation[] {
  const moved = operations[fromIndex];
  if (!moved || !operations[toIndex]) return [...operations];
  // toIndex counts places in the list without the moved operation: from 0 to 2, [a, b, c] first
  // becomes [b, c] and then [b, c, a].
  const others = operations.filter((_, index) => index !== fromIndex);
  return [...others.slice(0, toIndex), moved, ...others.slice(toIndex)];
}

/** The parameter that takes the place of an operation's number; empty when the number itself counts. */
export const parameterName = ({ parameterKey }: CustomFormulaOperation): string => parameterKey?.trim() ?? '';

function startingMeasure({ variable }: CustomFormula, { base, height }: OpeningMeasures): number | null {
  // Both measures must be finite, even the one that the formula doesn't use.
  if (!Number.isFinite(base) || !Number.isFinite(height)) return null;
  switch (variable) {
    case 'A':
      return height;
    case 'B':
      return base;
    default:
      return null;
  }
}

function applyOperator(measure: number, operator: CustomFormulaOperator, operand: number): number {
  switch (operator) {
    case '+':
      return measure + operand;
    case '-':
      return measure - operand;
    case '*':
      return measure * operand;
    case '/':
      return measure / operand;
    default:
      return measure;
  }
}

function operatorSign(operator: CustomFormulaOperator): string {
  if (operator === '*') return '×';
  return operator === '/' ? '÷' : operator;
}

function operandText(operation: CustomFormulaOperation): string {
  const key = parameterName(operation);
  // A value of 0 is shown as 0; "?" stands only for null or undefined.
  const operand = key ? `{${key}}` : (operation.value ?? '?');
  // Adding takes a length; a factor has no unit.
  const isLength = operation.operator === '+' || operation.operator === '-';
  return isLength ? `${operand} cm` : `${operand}`;
}
