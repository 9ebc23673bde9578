import { roundTo } from '@/lib/records/rounding';
import type { HardwareLine } from './types';

/** Older lists don't say it: only a line that was taken out is left out. */
export function isHardwareIncluded(line: HardwareLine): boolean {
  return line.incluido !== false;
}

export function calcCostoHerrajes(lines: readonly HardwareLine[]): number {
  return roundTo(
    lines.filter(isHardwareIncluded).reduce((sum, line) => sum + line.cantidad * line.precio, 0),
    2,
  );
}
