/** Hardware or fill areas of one unit as those of all units, or with a fraction the other way round. */
export const timesUnits = <Line extends { cantidad?: number }>(lines: readonly Line[] = [], units: number): Line[] =>
  lines.map((line) => ({ ...line, cantidad: (line.cantidad ?? 1) * units }));
