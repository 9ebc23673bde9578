/*
 * Lists the cuts of a sliding window of series 8500: mitred frame and leaves first, then
 * square-cut hooks, joint and beads. The number of leaves decides on the extra rail and the joint,
 * and a table gives the hooks and beads.
 */
import { getProfessionalValue } from '@/lib/settings/professional';
import { mitredCut, squareCut } from './cut-line';
import { calcHoja8500 } from './series-leaf-sizes';
import type { CutLine } from '../types';

/** A sliding window of series 8500. */
export function calcCortes8500(width: number, height: number, leaves: number): CutLine[] {
  const leaf = calcHoja8500(width, height, leaves);
  // Numbers missing from the table, two included, take the two-leaf counts. The table's beads come
  // to two per leaf in each direction, so six leaves need 12.
  const { hooks, beads } = MEETING_LEAVES[leaves] ?? TWO_LEAVES;
  const frame = (profile: string) => [mitredCut(profile, height, 2), mitredCut(profile, width, 2)];
  return [
    ...frame('Marco Perimetral'),
    ...(leaves === 3 || leaves === 6 ? frame('Riel Adicional') : []),
    mitredCut('Hoja Perimetral Ajunquillable', leaf.height, 2 * leaves),
    mitredCut('Hoja Perimetral Ajunquillable', leaf.width, 2 * leaves),
    squareCut('Gancho Central', height - getProfessionalValue('s8500.gancho'), hooks),
    ...(leaves === 4 || leaves === 6
      ? [squareCut('Unión 4 Hojas', height - getProfessionalValue('s8500.union'), 1)]
      : []),
    squareCut('Junquillo', leaf.height, beads),
    squareCut('Junquillo', leaf.width, beads),
  ];
}

const TWO_LEAVES = { hooks: 2, beads: 4 };

/** Hooks where leaves overlap, and glazing beads of each direction, by number of leaves. */
const MEETING_LEAVES: Partial<Record<number, typeof TWO_LEAVES>> = {
  3: { hooks: 4, beads: 6 },
  4: { hooks: 4, beads: 8 },
  6: { hooks: 8, beads: 12 },
};
