/**
 * To the decimals that a list prints, as printing does it: 1.005 is stored just below itself and gives 1. A length of
 * -0 would print as "-0".
 */
export const roundTo = (value: number, decimals: number): number => Number(value.toFixed(decimals)) + 0;
