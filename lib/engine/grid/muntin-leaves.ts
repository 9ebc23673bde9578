/*
 * Works out the space that muntins have inside a leaf, and which profile the muntins are made of.
 * A piece is first reduced to the part that opens; from that, the leaves are measured either
 * grouped by kind or one at a time, and both ways end in leavesOfKind, so their sizes agree. Sash
 * windows get no special treatment here: the callers turn the opening before they ask for leaves
 * and turn the results back.
 */
import { getProfessionalValue } from '@/lib/settings/professional';
import { calcHorizontalPuerta, calcVerticalPuerta } from '../cuts/door-cuts';
import { openingPart } from '../cuts/fixed-panels';
import type { GridPieceInput } from './grid-types';
import { getHorizontalProfilesDiscount, normalizeHorizontalProfiles } from '../cuts/horizontal-profiles';
import { leafConfig } from '../cuts/leaf-config';
import { isFixedLeaf, leavesOfEachKind } from '../cuts/leaf-roles';
import { calcHojasNacionalHorizontal, calcHojasNacionalVertical } from '../cuts/national-window-cuts';
import type { HorizontalProfiles, ProductId, ProfileInches, TwoLeafConfig } from '../types';

/** The part of a national window or light door that opens, in centimetres. */
export interface MuntinOpening {
  width: number;
  height: number;
  leaves: number;
  pulgadas: ProfileInches;
  product: ProductId;
  config: TwoLeafConfig;
  rails?: HorizontalProfiles | null;
}

export const muntinOpeningOf = (piece: GridPieceInput): MuntinOpening => ({
  ...openingPart(piece),
  leaves: piece.hojas,
  pulgadas: piece.pulgadas,
  product: piece.producto,
  config: leafConfig(piece),
  rails: piece.horizontalProfiles,
});

/** Equal leaves, as their muntins see them: between the leaf's own profiles. */
export interface MuntinLeaves {
  kind: 'puerta' | 'hoja fija' | 'hoja corrediza';
  leaves: number;
  width: number;
  height: number;
}

/** All leaves, those of one kind together. */
export function muntinLeaves(opening: MuntinOpening): MuntinLeaves[] {
  if (opening.product === 'puerta_abatible') return [leavesOfKind('puerta', opening.leaves, opening)];
  // Fixed leaves come first. A kind that does not occur is left out, so it makes no lines with
  // quantity 0.
  const { fixed, sliding } = leavesOfEachKind(opening.leaves, opening.config);
  return [leavesOfKind('hoja fija', fixed, opening), leavesOfKind('hoja corrediza', sliding, opening)].filter(
    ({ leaves }) => leaves > 0,
  );
}

/** One leaf; without an index a sliding one. */
export function muntinLeaf(opening: MuntinOpening, leafIndex = -1): MuntinLeaves {
  if (opening.product === 'puerta_abatible') return leavesOfKind('puerta', 1, opening);
  const fixed = isFixedLeaf(leafIndex, opening.leaves, opening.config);
  return leavesOfKind(fixed ? 'hoja fija' : 'hoja corrediza', 1, opening);
}

function leavesOfKind(kind: MuntinLeaves['kind'], leaves: number, opening: MuntinOpening): MuntinLeaves {
  const { pulgadas, product } = opening;
  // The rails are normalised before they are measured, since an opening may come without them.
  const rails = normalizeHorizontalProfiles(opening.rails, pulgadas, product);
  const railHeights = getHorizontalProfilesDiscount(rails, pulgadas, product);
  if (kind === 'puerta') {
    const width = calcHorizontalPuerta(opening.width, opening.leaves);
    return { kind, leaves, width, height: calcVerticalPuerta(opening.height) - railHeights };
  }
  // The width does not depend on the kind, and the cuts of through horizontals rely on that when
  // they take the width of the first leaf for all.
  const width = calcHojasNacionalHorizontal(opening.width, opening.leaves, pulgadas);
  // Only the height tells the kinds apart: in a 3-inch window 150 high with one-vein rails, 135
  // for the fixed leaf and 134 for the sliding one. Nothing is clamped here, so a very small
  // opening can give negative sizes, which the callers have to handle.
  const upright = calcHojasNacionalVertical(opening.height, kind === 'hoja fija', pulgadas);
  return { kind, leaves, width, height: upright - railHeights };
}

export interface MuntinProfile {
  /** As the cut list names it. */
  name: string;
  /** What a muntin takes from the glass that it divides. */
  width: number;
  /** How much wider and higher than its opening a pane is. */
  glassIncrease: number;
}

export function muntinProfile({ product, pulgadas }: Pick<MuntinOpening, 'product' | 'pulgadas'>): MuntinProfile {
  if (product === 'puerta_abatible') {
    const glassIncrease = getProfessionalValue('puerta_ligera.vidrio_ancho_adicional');
    return { name: 'Intermedio', width: 3.6, glassIncrease };
  }
  // Whatever is not '3_pulgadas' gets the 2-inch profile. The muntin widths are fixed here, while
  // the glass increase comes from the professional settings.
  return pulgadas === '3_pulgadas'
    ? { name: 'Intermedio', width: 3.6, glassIncrease: getProfessionalValue('n3.vidrio_ancho_adicional') }
    : { name: 'Zoclo-Cabezal', width: 3.65, glassIncrease: getProfessionalValue('n2.vidrio_ancho_adicional') };
}
