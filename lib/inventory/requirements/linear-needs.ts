/*
 * Gathers cuts by the inventory source of their bar and plans them on bars of that length. The
 * profile and plank builders both hand their needs to it, so cuts of different pieces or units end
 * up on shared bars.
 */
import { optimizarBarras } from '@/lib/engine/bars/bars';
import { inventorySourceKey } from '../source-key';
import type { InventorySource, LinearRequirement } from '../types';
import { materialOfSource, type Catalog } from './material-of-source';
import { requirementId } from './requirement-id';

/** Cuts of one kind of bar, as one piece brings them. */
export interface LinearNeed {
  source: InventorySource;
  label: string;
  barLengthCm: number;
  cutsCm: readonly number[];
}

/** Pieces share bars: one requirement for each source, named as its first piece names it. */
export function linearRequirements(
  needs: readonly LinearNeed[],
  category: LinearRequirement['category'],
  quotationId: string,
  catalog: Catalog,
): LinearRequirement[] {
  const gathered = new Map<string, Omit<LinearNeed, 'cutsCm'> & { cutsCm: number[] }>();
  for (const { cutsCm, ...need } of needs) {
    const key = inventorySourceKey(need.source);
    // Label and bar length stay those of the first need with this key; later ones add only their
    // cuts.
    const known = gathered.get(key) ?? { ...need, cutsCm: [] };
    gathered.set(key, known);
    // Unusable lengths are dropped after the entry is made, so a need without valid cuts still
    // yields a requirement, with no cuts and no planned bars.
    for (const cut of cutsCm) if (Number.isFinite(cut) && cut > 0) known.cutsCm.push(cut);
  }
  return [...gathered].map(([sourceKey, { source, label, barLengthCm, cutsCm }]) => {
    const materialId = materialOfSource(source, catalog);
    return {
      id: requirementId(quotationId, sourceKey),
      quotationId,
      materialId,
      sourceKey,
      label,
      category,
      status: materialId === null ? 'requires_link' : 'linked',
      cutLengthsCm: cutsCm,
      plannedBars: optimizarBarras(cutsCm, 0, barLengthCm).barras.map(({ cortes, sobrante }, index) => ({
        index,
        cutsCm: cortes,
        remainderCm: sobrante,
        barLengthCm,
      })),
    };
  });
}
