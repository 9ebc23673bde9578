import { ownValue } from '@/lib/records/own-value';
import { openingPart } from '../cuts/fixed-panels';
import { toLength } from './grid-openings';
import type { GridPieceInput } from './grid-types';
import type { ProductId } from '../types';

type PaneSize = (width: number, height: number) => readonly [width: number, height: number];

/** What frame and leaf take from the opening, in centimetres. */
const LEAF_GLASS: Partial<Record<ProductId, PaneSize>> = {
  ventana_abatible_1400: (width, height) => [width - 4.2 - 8, height - 4.2 - 8],
  proyectante_1400: (width, height) => [width - 4.2 - 8, height - 4.2 - 8],
  ventana_2hojas_1400: (width, height) => [(width - 5.6) / 2 - 8, height - 4.2 - 8],
  puerta_1hoja_1400: (width, height) => [width - 18 - 0.8, height - 4.3 - 18],
  puerta_2hojas_1400: (width, height) => [(width - 30) / 2 - 0.8, height - 4.3 - 18],
  puerta_monumental_1400: (width, height) => [width - 27.9 - 0.8, height - 4.3 - 22],
};

/** The one pane of a leaf without bars beside a gridded one. */
export function standard1400LeafGlass(piece: GridPieceInput): { ancho: number; alto: number } | null {
  const { width, height } = openingPart(piece);
  const pane = ownValue(LEAF_GLASS, piece.producto)?.(width, height);
  return pane ? { ancho: toLength(pane[0]), alto: toLength(pane[1]) } : null;
}
