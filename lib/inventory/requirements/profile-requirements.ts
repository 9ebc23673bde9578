/*
 * Collects the profile cuts of each piece for all its units and hands them to the shared bar
 * planning. A piece with a valid custom bundle brings the cuts of its own optimization; others are
 * read from the quotation's cut list. Both ways give the same shape of need, so everything after
 * them is common.
 */
import { isPlasticCut, mapCutProfileToTableProfile } from '@/lib/engine/aluminum-cost';
import { addCopies } from '@/lib/engine/bars/bars';
import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import { canonicalProfileInventoryCategory } from '../source-key';
import type { LinearRequirement } from '../types';
import { linearRequirements, type LinearNeed } from './linear-needs';
import type { Catalog } from './material-of-source';
import type { PieceToMake } from './pieces-to-make';
import { safeCount } from './safe-count';
import { standardProfileCategory } from './standard-lines';

export const buildProfileRequirements = (
  pieces: readonly PieceToMake[],
  quotationId: string,
  catalog: Catalog,
): LinearRequirement[] => linearRequirements(pieces.flatMap(profileNeeds), 'profile', quotationId, catalog);

/** The bars that a piece is cut from. */
const profileNeeds = (made: PieceToMake): LinearNeed[] =>
  made.piece.customLineBundle?.ok ? customProfiles(made.piece.customLineBundle, made.units) : listedProfiles(made);

/**
 * Only the cuts are taken from the stored bars, as bars are planned anew across units and pieces.
 * For 2 units, bars of [200, 150] and [300] give 200, 150, 300, 200, 150, 300.
 */
const customProfiles = ({ lineId, optimization }: CustomPieceBundle, units: number): LinearNeed[] =>
  optimization.groups.map(({ profileId, profileName, finishId, finishName, barLengthCm, bars }) => {
    const ofOneUnit = bars.flatMap(({ cutsCm }) => cutsCm);
    return {
      source: { kind: 'custom_profile', lineId, profileId, finishId },
      label: `${profileName} · ${finishName}`,
      barLengthCm,
      cutsCm: Array.from({ length: units }, () => ofOneUnit).flat(),
    };
  });

/** A cut may have a finish or a price table of its own, as black muntins in a natural window: those bars it takes. */
function listedProfiles({ piece, units, finishId: pieceFinish, cuts }: PieceToMake): LinearNeed[] {
  const pieceCategory = standardProfileCategory(piece);
  return cuts.flatMap(({ perfil, medida, cantidad, colorAluminio, sourceProfileCategory }) => {
    // An empty finish falls back to the piece's as a missing one does. With neither, the cut is
    // skipped, since the source key needs a finish.
    const finishId = colorAluminio || pieceFinish;
    if (!finishId || isPlasticCut(perfil)) return [];
    const profile = listedProfile(perfil, sourceProfileCategory ?? pieceCategory, piece.customLineId, finishId);
    if (!profile) return [];
    const cutsCm: number[] = [];
    // The count is floored before it is multiplied: 2.5 for 3 units gives 6 cuts. A count of 0
    // still leaves a need with an empty list.
    addCopies(cutsCm, medida, safeCount(cantidad) * units);
    return { ...profile, barLengthCm: STANDARD_BAR, cutsCm };
  });
}

/** A line in the earlier form has no price table; its profiles are known by their names in the cut list. */
function listedProfile(
  cut: string,
  category: string | null,
  customLineId: string | undefined,
  finishId: string,
): Pick<LinearNeed, 'source' | 'label'> | null {
  // Cut names are translated to price table names here alone; the earlier form below keeps the
  // cut's name as its profile id.
  if (category !== null) {
    const profileName = mapCutProfileToTableProfile(cut);
    const stockCategory = canonicalProfileInventoryCategory(category);
    return {
      source: { kind: 'standard_profile', category: stockCategory, profileName, finishId },
      label: `${profileName} · ${finishId}`,
    };
  }
  if (!customLineId) return null;
  return {
    source: { kind: 'custom_profile', lineId: customLineId, profileId: cut, finishId },
    label: `${cut} · ${finishId}`,
  };
}
