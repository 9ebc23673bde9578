import { roundTo } from '@/lib/records/rounding';
import {
  DEFAULT_HORIZONTAL_PROFILES_2PULG,
  DEFAULT_HORIZONTAL_PROFILES_3PULG,
  HORIZONTAL_PROFILES_2PULG,
  HORIZONTAL_PROFILES_3PULG,
} from '@/lib/settings/profiles';
import type { CutLine, HorizontalProfile, HorizontalProfiles, ProductId, ProfileInches } from '../types';

/** How much of a leaf's height its rail takes, in centimetres. */
const RAIL_HEIGHT: Record<string, number> = {
  'Zoclo-Cabezal': 3.67,
  'Zoclo 1 vena': 6,
  'Zoclo 2 venas': 7.6,
  Cabezal: 3.6,
} satisfies Record<HorizontalProfile, number>;

/** Of "Zoclo 2 venas", which is the one rail that both sizes have. */
const TWO_VEINS_HEIGHT_IN_2_INCHES = 7.44;

/** The rails that a leaf may have at its bottom ("inferior") or top ("superior"). */
export function getHorizontalProfileOptions(
  pulgadas: ProfileInches,
  product: ProductId,
  position: keyof HorizontalProfiles,
): HorizontalProfile[] {
  if (hasRailsOf2Inches(pulgadas, product)) return [...HORIZONTAL_PROFILES_2PULG];
  return HORIZONTAL_PROFILES_3PULG.filter((profile) => position === 'superior' || profile !== 'Cabezal');
}

export function getDefaultHorizontalProfiles(pulgadas: ProfileInches, product: ProductId): HorizontalProfiles {
  return hasRailsOf2Inches(pulgadas, product)
    ? { ...DEFAULT_HORIZONTAL_PROFILES_2PULG }
    : { ...DEFAULT_HORIZONTAL_PROFILES_3PULG };
}

/** The chosen rails where the piece can have them, its usual ones elsewhere. */
export function normalizeHorizontalProfiles(
  profiles: HorizontalProfiles | null | undefined,
  pulgadas: ProfileInches,
  product: ProductId,
): HorizontalProfiles {
  const usual = getDefaultHorizontalProfiles(pulgadas, product);
  const allowed = (position: keyof HorizontalProfiles) =>
    getHorizontalProfileOptions(pulgadas, product, position).find((option) => option === profiles?.[position]);
  return {
    inferior: allowed('inferior') ?? usual.inferior,
    superior: allowed('superior') ?? usual.superior,
  };
}

export function getHorizontalProfileHeight(
  profile: HorizontalProfile,
  pulgadas: ProfileInches = '3_pulgadas',
  product: ProductId = 'ventana_corrediza',
): number {
  if (profile === 'Zoclo 2 venas' && hasRailsOf2Inches(pulgadas, product)) return TWO_VEINS_HEIGHT_IN_2_INCHES;
  return RAIL_HEIGHT[profile] ?? 0;
}

/** What both rails together take from a leaf's height. */
export function getHorizontalProfilesDiscount(
  profiles: HorizontalProfiles,
  pulgadas: ProfileInches = '3_pulgadas',
  product: ProductId = 'ventana_corrediza',
): number {
  const height = (profile: HorizontalProfile) => getHorizontalProfileHeight(profile, pulgadas, product);
  return roundTo(height(profiles.inferior) + height(profiles.superior), 2);
}

/** Both rails of every leaf; equal ones are one line. */
export function buildHorizontalProfileCuts(measure: number, leaves: number, profiles: HorizontalProfiles): CutLine[] {
  const { inferior, superior } = profiles;
  if (inferior === superior) return [{ perfil: inferior, medida: measure, cantidad: 2 * leaves }];
  return [inferior, superior].map((perfil) => ({ perfil, medida: measure, cantidad: leaves }));
}

/** Light doors take the 3-inch rails, whatever size the window before them had. */
function hasRailsOf2Inches(pulgadas: ProfileInches, product: ProductId): boolean {
  return pulgadas === '2_pulgadas' && product !== 'puerta_abatible';
}
