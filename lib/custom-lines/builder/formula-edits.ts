import { moveFormulaOperation } from '../formulas';
import type { CustomFormula, CustomFormulaOperation } from '../types';
import type { Edit } from './edits';

/** What the formula editor does. Operations are known by their place. */

export const addOperation: Edit<CustomFormula> = (formula) => ({
  ...formula,
  operations: [...formula.operations, { operator: '-', value: null, parameterKey: null }],
});

export const editOperation =
  (index: number, edit: Edit<CustomFormulaOperation>): Edit<CustomFormula> =>
  (formula) => {
    const operation = formula.operations[index];
    const edited = operation && edit(operation);
    if (!edited || edited === operation) return formula;
    return { ...formula, operations: formula.operations.map((one, place) => (place === index ? edited : one)) };
  };

/** A typed number takes the place of a parameter, whose field is empty and reports that when it is left. */
export const enterValue =
  (value: number | null): Edit<CustomFormulaOperation> =>
  (operation) =>
    value === (operation.parameterKey ? null : operation.value)
      ? operation
      : { ...operation, value, parameterKey: null };

export const moveOperation =
  (from: number, to: number): Edit<CustomFormula> =>
  (formula) => ({ ...formula, operations: moveFormulaOperation(formula.operations, from, to) });

export const removeOperation =
  (index: number): Edit<CustomFormula> =>
  (formula) => ({ ...formula, operations: formula.operations.filter((_, place) => place !== index) });
