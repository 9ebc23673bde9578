import type { PieceLineData } from './types';
import type { UnitMoneyField } from './unit-snapshot';

/** Hardware or fill areas of one unit as those of all units. */
export const timesUnits = <Line extends { cantidad?: number }>(lines: readonly Line[] = [], units: number): Line[] =>
  lines.map((line) => ({ ...line, cantidad: (line.cantidad ?? 1) * units }));

/** The other way round. Divided, not multiplied by a fraction: that makes 0.9999999999999999 of 49 ÷ 49. */
export const ofOneUnit = <Line extends { cantidad?: number }>(lines: readonly Line[] = [], units: number): Line[] =>
  lines.map((line) => ({ ...line, cantidad: (line.cantidad ?? 1) / units }));

/** One kind of cost or price over all pieces. */
export const sumOfLines = (lines: readonly PieceLineData[], field: UnitMoneyField): number =>
  lines.reduce((sum, line) => sum + (line[field] ?? 0), 0);
