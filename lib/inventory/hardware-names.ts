import { ownValue } from '@/lib/records/own-value';
import { plainText } from '@/lib/records/plain-text';
import type { InventorySource } from './types';

/** What every line uses alike, by the ways in which the settings write it. */
const UNIVERSAL_HARDWARE = {
  silicon: 'Silicón',
  acrilastic: 'Acrilastic',
  taquete: 'Taquetes',
  taquetes: 'Taquetes',
  'pija para instalar': 'Pijas para instalar',
  'pijas para instalar': 'Pijas para instalar',
  'tapon cubre pija': 'Tapón cubre pija',
  'tapones cubre pijas': 'Tapón cubre pija',
  remache: 'Remaches',
  remaches: 'Remaches',
};

/** The one name in stock of a consumable that every line shares; null for hardware of a single line. */
export const canonicalUniversalHardwareName = (name: string): string | null =>
  ownValue<string>(UNIVERSAL_HARDWARE, plainText(name)) ?? null;

/** The family of what fixed windows and panels take: one list of the settings serves several lines. */
export const FIXED_WINDOW_HARDWARE = 'ventana_fija';

/** Silicone is bought once for all lines, so it is one material, whichever list names it. */
export function canonicalHardwareSource(
  family: string,
  hardwareName: string,
): Extract<InventorySource, { kind: 'standard_hardware' }> {
  const universal = canonicalUniversalHardwareName(hardwareName);
  return universal === null
    ? { kind: 'standard_hardware', family, hardwareName }
    : { kind: 'standard_hardware', family: 'universal', hardwareName: universal };
}

/** Brush and vinyl seals are cut from a roll: the workshop books by hand what it used. */
export function isManualOnlyHardwareName(name: string): boolean {
  const plain = plainText(name);
  return plain.includes('felpa') || plain.includes('vinil');
}
