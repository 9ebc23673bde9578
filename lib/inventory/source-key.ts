import { encodeName } from '@/lib/platform/files/encode-name';
import { PROFILE_CATEGORIES } from '@/lib/settings/profile-categories';
import type { InventorySource } from './types';

/** Ties the needs of quotations to materials: the same origin has the same key for ever, as stored records hold it. */
export function inventorySourceKey(source: InventorySource): string {
  switch (source.kind) {
    case 'standard_profile':
      return `standard-profile:${canonicalProfileInventoryCategory(source.category)}:${safe(source.profileName)}:${safe(source.finishId)}`;
    case 'custom_profile':
      return `custom-profile:${safe(source.lineId)}:${safe(source.profileId)}:${safe(source.finishId)}`;
    case 'standard_hardware':
      return `standard-hardware:${safe(source.family)}:${safe(source.hardwareName)}`;
    case 'custom_hardware':
      return `custom-hardware:${safe(source.lineId)}:${safe(source.hardwareId)}`;
    case 'glass':
      return `glass:${source.glassType}:${source.thicknessMm}`;
    case 'duela':
      return `duela:${source.presentation}:${safe(source.finishId)}`;
  }
}

type OwnSource = Extract<InventorySource, { kind: 'custom_profile' | 'custom_hardware' }>;

/** What a key of the workshop's own lines was made from; null for any other key. */
export function ownSourceOfKey(key: string): OwnSource | null {
  const [kind, ...parts] = key.split(':');
  if (kind !== 'custom-profile' && kind !== 'custom-hardware') return null;
  const [lineId = '', id = '', finishId = ''] = parts.map((part) => decodeURIComponent(part));
  return kind === 'custom-profile'
    ? { kind: 'custom_profile', lineId, profileId: id, finishId }
    : { kind: 'custom_hardware', lineId, hardwareId: id };
}

/** The category whose bars a profile is cut from: fixed and composite panels take those of their line. */
export const canonicalProfileInventoryCategory = (category: string): string =>
  PROFILE_CATEGORIES.find(({ id }) => id === category)?.stockCategory ?? category;

/** Names are free texts of the settings: encoded, none of them reaches into the next part of the key. */
const safe = (name: string): string => encodeName(name.trim());
