/*
 * Turns the areas that planks fill into lengths to cut and has them planned on bars as linear
 * requirements. Width of plank and finish make up the source, so pieces share bars only where both
 * agree.
 */
import { calcDuelaCuts, DUELA_BAR_LENGTH_CM, isDuelaFill } from '@/lib/engine/fill/panel-fill';
import { getDuelaSectionAreas } from '@/lib/engine/fill/section-areas';
import type { LinearRequirement } from '../types';
import { linearRequirements, type LinearNeed } from './linear-needs';
import type { Catalog } from './material-of-source';
import type { PieceToMake } from './pieces-to-make';
import { safeCount } from './safe-count';

export const buildDuelaRequirements = (
  pieces: readonly PieceToMake[],
  quotationId: string,
  catalog: Catalog,
): LinearRequirement[] => linearRequirements(pieces.flatMap(plankNeeds), 'duela', quotationId, catalog);

/** The planks that fill a piece, or its sections of planks. */
function plankNeeds({ piece, units, areas }: PieceToMake): LinearNeed[] {
  if (!isDuelaFill(piece.panelFillType)) return [];
  const presentation = piece.panelFillType === 'duela_doble_vista' ? 'double' : 'single';
  const finishId = piece.panelFillColor || 'blanco';
  // Areas are stored for one unit. A missing or zero count is taken as 1: an area without a count
  // in a piece of 3 units counts 3.
  const planks = calcDuelaCuts(
    getDuelaSectionAreas(areas).map((area) => ({
      ...area,
      cantidad: Math.max(1, safeCount(area.cantidad ?? 1)) * units,
    })),
  );
  // The planner wants one entry for each cut, so a length of 80 with count 4 becomes 80, 80, 80,
  // 80.
  return [
    {
      source: { kind: 'duela', presentation, finishId },
      label: `${presentation === 'double' ? 'Duela doble vista' : 'Duela sencilla'} · ${finishId}`,
      barLengthCm: DUELA_BAR_LENGTH_CM,
      cutsCm: planks.flatMap(({ length, count }) => Array.from({ length: count }, () => length)),
    },
  ];
}
