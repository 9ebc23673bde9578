/**
 * Types the median for the TypeScript benchmarks; `readonly` accepts unchangeable lists too.
 */
export function median(values: readonly number[]): number;
