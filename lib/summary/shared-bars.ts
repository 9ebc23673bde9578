/*
 * Divides the cost of planks and glazing beads, which the pieces of a quotation share by whole
 * bars, back over those pieces by passing them all to the project calculations in one go and
 * returning the amounts in the order of the input.
 */
import { calcCostoJunquilloProyecto } from '@/lib/engine/bars/glazing-bead-cost';
import type { ProjectPanelFill } from '@/lib/engine/fill/fill-types';
import { calcProjectPanelFillByPieceMethod } from '@/lib/engine/fill/project-panel-fill';
import { clampEqualPieces } from '@/lib/quote/equal-pieces';
import { resolvePieceAluminumColor } from '@/lib/quote/piece-finish';
import { timesUnits } from '@/lib/quote/piece-lines';
import type { SavedPieceData } from '@/lib/quote/types';
import type { AppSettings } from '@/lib/settings/types';
import { fillOfLine, plankCostPerPiece } from './plank-costs';

interface SharedBars {
  projectPanelFill: ProjectPanelFill;
  /** By place of the piece, for all its units. */
  plankCosts: number[];
  beadCosts: number[];
}

/** Planks and glazing beads are bought by whole bars for all pieces together. `pieces` are calculated for one unit. */
export function shareBars(pieces: SavedPieceData[], quotationFinish: string, settings: AppSettings): SharedBars {
  // The areas of one unit are multiplied by the number of equal pieces before the bars are
  // counted, since planks for two windows may fit on bars that one would leave partly unused.
  const projectPanelFill = calcProjectPanelFillByPieceMethod(
    pieces.map(({ pieza, panelFillAreas }) =>
      fillOfLine({ pieza, panelFillAreas: timesUnits(panelFillAreas, clampEqualPieces(pieza.cantidad)) }),
    ),
    settings,
  );
  // Here the cuts stay those of one unit and the count goes along as 'cantidad', so multiplying
  // them too would count units twice.
  const beads = calcCostoJunquilloProyecto(
    pieces.map(({ pieza, cortes }) => ({
      cortes,
      linea: pieza.linea,
      pulgadas: pieza.pulgadas,
      producto: pieza.producto,
      color: resolvePieceAluminumColor(pieza, quotationFinish),
      cantidad: clampEqualPieces(pieza.cantidad),
    })),
    settings,
  );
  return {
    projectPanelFill,
    plankCosts: plankCostPerPiece(pieces, projectPanelFill.groups),
    beadCosts: beads.costoPorPieza,
  };
}
