/** The whole number that a typed text begins with. Whatever is counted, there is one at least. */
export const readQuantity = (typed: string): number => Math.max(1, parseInt(typed, 10) || 1);
