/*
 * Turns typed panes and sheets into numbers, checks them and hands them to the packing engine. The
 * checks run in a fixed order and the first that fails is the problem returned, so sizes are known
 * to be positive before fit and number of copies are judged.
 */
import type {
  GlassMaterialOptimization,
  GlassSheetMaterialPane,
  GlassSheetSize,
} from '@/lib/engine/glass/glass-sheet-types';
import { fitsOnSheet, optimizarCortesVidrioPorMaterial } from '@/lib/engine/glass/glass-sheets';
import { readNumber } from '@/lib/records/read-number';
import { countedCopies, MOST_COPIES } from './rows';

/** Centimetres as text; empty without a length. */
export interface TypedSheet {
  id: string;
  base: string;
  altura: string;
}

export interface TypedPane extends TypedSheet {
  /** Glass and thickness as the user calls them. */
  materialKey: string;
  cantidad: string;
}

export type GlassRun =
  { result: GlassMaterialOptimization } | { problem: 'pieceSizes' | 'sheetSizes' | 'nothingFits' | 'tooManyCopies' };

/** Packs the panes on sheets, each kind of glass for itself. */
export function runGlassOptimizer(panes: readonly TypedPane[], sheets: readonly TypedSheet[], price: string): GlassRun {
  const pieces = panes.map(pieceOf);
  const sizes = sheets.map(sizeOf);
  if (!pieces.every(hasSize)) return { problem: 'pieceSizes' };
  if (!sizes.every(hasSize)) return { problem: 'sheetSizes' };
  // One pane that fits is enough to go on; the packer still gets the whole list, including panes
  // that fit on no sheet. An empty list passes the size check and ends here as "nothingFits".
  const fitting = pieces.filter((piece) => sizes.some((size) => fitsOnSheet(piece, size)));
  if (fitting.length === 0) return { problem: 'nothingFits' };
  // A negative quantity counts as 0, or it would offset the copies of other panes and let too many
  // through.
  const copies = pieces.reduce((sum, { cantidad }) => sum + Math.max(0, cantidad), 0);
  if (copies > MOST_COPIES) return { problem: 'tooManyCopies' };
  return { result: optimizarCortesVidrioPorMaterial(pieces, sizes, readNumber(price)) };
}

const sizeOf = ({ base, altura }: TypedSheet): GlassSheetSize => ({
  base: readNumber(base),
  altura: readNumber(altura),
});

/**
 * Trimming makes " Claro 6 mm " and "Claro 6 mm" one material; a blank name gets a group of its
 * own.
 */
const pieceOf = (pane: TypedPane): GlassSheetMaterialPane => ({
  ...sizeOf(pane),
  id: pane.id,
  materialKey: pane.materialKey.trim() || 'Vidrio sin especificar',
  cantidad: countedCopies(pane.cantidad),
});

const hasSize = ({ base, altura }: GlassSheetSize): boolean => base > 0 && altura > 0;

/** Square metres. */
export const areaOf = (row: TypedSheet): number => {
  // Centimetres become metres first: 260 by 180 gives 2.6 × 1.8 = 4.68.
  const { base, altura } = sizeOf(row);
  return (base / 100) * (altura / 100);
};
