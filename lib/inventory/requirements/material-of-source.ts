import { ROWS_UNDER_OTHER_NAMES } from '@/lib/engine/aluminum-cost';
import { ownValue } from '@/lib/records/own-value';
import { FIXED_WINDOW_HARDWARE } from '../hardware-names';
import { resolveLinkedMaterialId } from '../material-links';
import type { InventorySource, InventoryState } from '../types';

export type Catalog = Pick<InventoryState, 'items' | 'links'>;

/** The material that covers a need; null while the catalog has none. */
export function materialOfSource(source: InventorySource, { items, links }: Catalog): string | null {
  for (const name of [source, ...otherNames(source)]) {
    const materialId = resolveLinkedMaterialId(name, items, links);
    if (materialId !== null) return materialId;
  }
  return null;
}

/**
 * Some cuts are called otherwise than the bars that they come from, as the price tables know, and the fixed panels
 * around a light door are made of the 3-inch line. Fixed windows of all lines share their hardware.
 */
function otherNames(source: InventorySource): InventorySource[] {
  if (source.kind === 'standard_hardware') return [{ ...source, family: FIXED_WINDOW_HARDWARE }];
  if (source.kind !== 'standard_profile') return [];
  const profileName = ownValue(ROWS_UNDER_OTHER_NAMES, source.profileName);
  return [
    ...(profileName === undefined ? [] : [{ ...source, profileName }]),
    ...(source.category === 'puerta_abatible' ? [{ ...source, category: 'aluminio_3pulg' }] : []),
  ];
}
