import { openingPart } from '../cuts/fixed-panels';
import { panes1400 } from '../glass/series-panes';
import { toLength } from './grid-openings';
import type { GridPieceInput } from './grid-types';

/** The one pane of a leaf without bars beside a gridded one. */
export function standard1400LeafGlass(piece: GridPieceInput): { ancho: number; alto: number } | null {
  const { width, height } = openingPart(piece);
  const pane = panes1400(width, height, piece.producto);
  return pane && { ancho: toLength(pane.ancho), alto: toLength(pane.alto) };
}
