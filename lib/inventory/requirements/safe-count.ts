/** How many equal things a stored record says there are. What is no number counts none. */
export const safeCount = (value: unknown): number =>
  typeof value === 'number' && Number.isFinite(value) ? Math.max(0, Math.floor(value)) : 0;
