import type { TwoLeafConfig } from '../types';

/** The fixed leaves of a sliding window of the national line, by its number of leaves. */
const FIXED_LEAVES: Partial<Record<number, readonly number[]>> = { 2: [0], 3: [1], 4: [0, 3] };

/** Leaves count from 0; the fixed one of a sash window is the upper one. */
export const isFixedLeaf = (leafIndex: number, leaves: number, twoLeafConfig: TwoLeafConfig): boolean =>
  fixedLeaves(leaves, twoLeafConfig).includes(leafIndex);

/** None of either for a number of leaves that the line isn't made with. */
export function leavesOfEachKind(leaves: number, twoLeafConfig: TwoLeafConfig): { sliding: number; fixed: number } {
  if (!FIXED_LEAVES[leaves]) return { sliding: 0, fixed: 0 };
  const fixed = fixedLeaves(leaves, twoLeafConfig).length;
  return { sliding: leaves - fixed, fixed };
}

function fixedLeaves(leaves: number, twoLeafConfig: TwoLeafConfig): readonly number[] {
  if (leaves === 2 && twoLeafConfig === 'dos_corredizas') return [];
  return FIXED_LEAVES[leaves] ?? [];
}
