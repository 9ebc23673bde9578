/** The opening for which the earlier editor shows what its formulas give, in centimetres. */
export interface FormulaOpening {
  base: number;
  height: number;
}

export const DEFAULT_TEST_OPENING: FormulaOpening = { base: 120, height: 150 };

/** A text that says nothing, or 0, stands for the usual opening. */
export const readTestOpening = (typedBase: string, typedHeight: string): FormulaOpening => ({
  base: parseFloat(typedBase) || DEFAULT_TEST_OPENING.base,
  height: parseFloat(typedHeight) || DEFAULT_TEST_OPENING.height,
});

/** The whole number that a text begins with, and at least `minimum`. */
export function normalizeQuantity(typed: string, minimum: number): number {
  const quantity = parseInt(typed, 10);
  return Number.isNaN(quantity) ? minimum : Math.max(quantity, minimum);
}
