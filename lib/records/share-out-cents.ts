/** Whole cents in proportion to the weights. They add up exactly: what rounding down leaves goes to the largest rests. */
export function shareOutCents(totalCents: number, weights: readonly number[]): number[] {
  const totalWeight = weights.reduce((sum, weight) => sum + weight, 0);
  if (totalWeight <= 0) return weights.map(() => 0);

  const exact = weights.map((weight) => (totalCents * weight) / totalWeight);
  const missing = totalCents - exact.reduce((sum, share) => sum + Math.floor(share), 0);
  const rest = (index: number) => (exact[index] ?? 0) % 1;
  // The sort keeps the order of equal rests: the earlier one takes the odd cent.
  const largestRestsFirst = weights.map((_, index) => index).sort((one, other) => rest(other) - rest(one));
  const roundedUp = new Set(largestRestsFirst.slice(0, missing));
  return exact.map((share, index) => Math.floor(share) + (roundedUp.has(index) ? 1 : 0));
}
