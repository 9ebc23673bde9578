import { ownValue } from '@/lib/records/own-value';
import { roundHalfUp } from '@/lib/records/rounding';
import type { CustomFormulaV1 } from './types';

const OPERATORS: Record<string, (measure: number, value: number) => number> = {
  '+': (measure, value) => measure + value,
  '-': (measure, value) => measure - value,
  '*': (measure, value) => measure * value,
  '/': (measure, value) => (value === 0 ? measure : measure / value),
};

/** The measure that a formula of the earlier form gives for an opening, in centimetres to the millimetre. */
export function evaluateFormula(formula: CustomFormulaV1 | null | undefined, height: number, base: number): number {
  if (!formula?.variable) return 0;
  const measure = formula.operations.reduce(
    (result, { operator, value }) => ownValue(OPERATORS, operator)?.(result, value) ?? result,
    formula.variable === 'A' ? height : base,
  );
  return roundHalfUp(measure, 1);
}

/** As the earlier editor shows it: "(B) ÷ 2 - 2". */
export function formatFormula({ variable, operations }: CustomFormulaV1): string {
  return operations.reduce<string>((text, { operator, value }) => {
    if (operator === '*') return `(${text}) × ${value}`;
    if (operator === '/') return `(${text}) ÷ ${value}`;
    return `${text} ${operator} ${value}`;
  }, variable);
}
