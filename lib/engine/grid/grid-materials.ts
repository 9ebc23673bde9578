/*
 * Counts the sections of a gridded piece that were chosen as glass or as planks, and derives its
 * flags from those two counts.
 */
import type { GridMaterialSummary } from './grid-types';
import type { GridSections } from '../types';

/** What the sections of a gridded piece are filled with. */
export function summarizeGridMaterials(gridSections: GridSections | null | undefined): GridMaterialSummary {
  // A missing map gives no choices, so both counts are 0 and the flags false.
  const choices = Object.values(gridSections ?? {});
  const glassCount = choices.filter(({ tipo }) => tipo === 'vidrio').length;
  const duelaCount = choices.filter(({ tipo }) => tipo === 'duela').length;
  return {
    hasGridSections: choices.length > 0,
    hasGlass: glassCount > 0,
    hasDuela: duelaCount > 0,
    isMixed: glassCount > 0 && duelaCount > 0,
    glassCount,
    duelaCount,
  };
}
