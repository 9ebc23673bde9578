import { amountOrZero } from '@/lib/records/amount';
import { normalizedHardwareName } from './hardware-templates';
import type { HardwareTemplate } from './types';

type Rows = readonly HardwareTemplate[];

const NEW_NAME = 'Nuevo herraje';

/** One more row at the end, under a name that the list leaves free. Its quantity goes into every piece as it stands. */
export function addManualHardware(rows: Rows, now: number): Rows {
  const taken = new Set(rows.map(normalizedHardwareName));
  const added = (n: number): HardwareTemplate => ({
    nombre: n === 1 ? NEW_NAME : `${NEW_NAME} ${n}`,
    cantidadBase: 1,
    precioDefault: 0,
    manualQuantity: true,
    claveTecnica: `manual:${now.toString(36)}:${n}`,
  });
  let n = 1;
  while (taken.has(normalizedHardwareName(added(n)))) n += 1;
  return [...rows, added(n)];
}

export const updateHerrajeField = (rows: Rows, index: number, changes: Partial<HardwareTemplate>): Rows =>
  rows.map((row, position) => (position === index ? { ...row, ...changes } : row));

export const removeHardware = (rows: Rows, index: number): Rows => rows.filter((_, position) => position !== index);

/** The quantity that a typed text begins with: half a kilo is one, an emptied field is 0. */
export const readHardwareQuantity = (typed: string): number => amountOrZero(Number.parseFloat(typed.replace(',', '.')));
