/*
 * Checks how a formula turns the width or height of an opening into a measure, how it is written
 * out and how its operations are moved. A result carries either a value or a code for the failure,
 * next to the expression.
 */
import { expect, test } from 'vitest';
import { evaluateCustomFormula, formatCustomFormula, moveFormulaOperation } from './formulas';
import type { CustomFormulaOperation } from './types';

const opening = { base: 100, height: 150 };
const minus = (value: number | null, parameterKey?: string): CustomFormulaOperation => ({
  operator: '-',
  value,
  parameterKey,
});
const operation = (operator: CustomFormulaOperation['operator'], value: number): CustomFormulaOperation => ({
  operator,
  value,
});

// Operations run from left to right: (100 + 20) × 2 is 240, where precedence would give 140. A
// parameter key is trimmed and replaces the number, so 100 - 0.5 gives 99.5 and the 3 is ignored.
// `constructor` is a name that plain objects inherit, so it must not be taken for a parameter.
test.each<[string, CustomFormulaOperation[], string, number | string]>([
  ['in order, without precedence', [operation('+', 20), operation('*', 2)], '((BASE + 20 cm) × 2)', 240],
  ['rounded', [minus(3), operation('/', 7)], '((BASE - 3 cm) ÷ 7)', 13.86],
  ['a parameter before the number', [minus(3, ' holgura ')], '(BASE - {holgura} cm)', 99.5],
  ['an unknown parameter', [minus(3, 'constructor')], '(BASE - {constructor} cm)', 'PARAMETER_MISSING'],
  ['an empty number', [minus(null)], '(BASE - ? cm)', 'OPERATION_INVALID'],
  ['a parameter of 0', [{ ...minus(3, 'nada'), operator: '/' }], '(BASE ÷ {nada})', 'DIVISION_BY_ZERO'],
  ['nothing left', [minus(100)], '(BASE - 100 cm)', 'RESULT_NOT_POSITIVE'],
  ['too large', [operation('*', 1e308), operation('*', 10)], '((BASE × 1e+308) × 10)', 'RESULT_NOT_FINITE'],
])('a formula gives its measure or says why not: %s', (_, operations, text, outcome) => {
  const result = evaluateCustomFormula({ variable: 'B', operations, precision: 2 }, opening, { holgura: 0.5, nada: 0 });
  expect(result.ok ? result.value : result.code).toBe(outcome);
  // The expression is there for failures too, with `?` for a number that isn't filled in.
  expect(result.expression).toBe(text);
});

test('a formula on the height reads the height; without formula or measures there is none', () => {
  const height = { variable: 'A' as const, operations: [], precision: 2 };
  // Without operations the measure itself is the result.
  expect(evaluateCustomFormula(height, opening)).toEqual({ ok: true, value: 150, expression: 'ALTURA' });
  expect(evaluateCustomFormula(height, { base: Number.NaN, height: 150 })).toMatchObject({ code: 'VARIABLE_INVALID' });
  expect(evaluateCustomFormula(null, opening)).toMatchObject({ code: 'FORMULA_MISSING' });
  expect(formatCustomFormula(null)).toBe('Fórmula incompleta');
});

// The target is the position after the move: 0 to 2 puts the first operation last. An index
// outside the list, such as 3 or -1, leaves the order as it was.
test.each([
  [0, 2, [2, 3, 1]],
  [2, 0, [3, 1, 2]],
  [1, 3, [1, 2, 3]],
  [-1, 0, [1, 2, 3]],
])('moving operation %i to %i', (from, to, order) => {
  const moved = moveFormulaOperation([minus(1), minus(2), minus(3)], from, to);
  expect(moved.map(({ value }) => value)).toEqual(order);
});
