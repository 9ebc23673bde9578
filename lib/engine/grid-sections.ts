import type { GridPieceInput, GridSectionArea } from './grid-types';

/** The panes of every gridded leaf. No piece can be given a grid yet, so there are none. */
export function calcGridSectionAreas(_piece: GridPieceInput): GridSectionArea[] {
  return [];
}
