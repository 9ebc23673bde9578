import { grouped } from '@/lib/records/grouped';
import { roundTo } from '@/lib/records/rounding';
import type {
  GlassMaterialOptimization,
  GlassSheetLayout,
  GlassSheetMaterialPane,
  GlassSheetPane,
  GlassSheetPlacement,
  GlassSheetRemnant,
  GlassSheetResult,
  GlassSheetSize,
  GlassSheetTotals,
  SingleGlassSheetResult,
} from './glass-sheet-types';

/** Packs each kind of glass on sheets of its own. */
export function optimizarCortesVidrioPorMaterial(
  panes: readonly GlassSheetMaterialPane[],
  sheetSizes: readonly GlassSheetSize[],
  wastePriceM2: number,
): GlassMaterialOptimization {
  const byMaterial = grouped(panes, ({ materialKey }) => materialKey?.trim() || 'Vidrio sin especificar');
  const groups = [...byMaterial].map(([materialKey, group]) => ({
    materialKey,
    result: optimizarCortesVidrio(group, sheetSizes, wastePriceM2),
  }));
  const sum = (field: keyof GlassSheetTotals) => groups.reduce((total, { result }) => total + result[field], 0);
  return {
    groups,
    totalSheets: sum('totalSheets'),
    totalUsedArea: sum('totalUsedArea'),
    totalWasteArea: sum('totalWasteArea'),
    totalSheetArea: sum('totalSheetArea'),
    overallEfficiency: percentUsed(sum('totalUsedArea'), sum('totalSheetArea')),
    costoDesperdicio: roundTo(sum('costoDesperdicio'), 2),
    piecesPlaced: sum('piecesPlaced'),
    piecesTotal: sum('piecesTotal'),
  };
}

/** Fills sheet after sheet, each of the size that takes most of the panes that are left. */
export function optimizarCortesVidrio(
  panes: readonly GlassSheetPane[],
  sheetSizes: readonly GlassSheetSize[],
  wastePriceM2: number,
): GlassSheetResult {
  const copies = sheetSizes.length > 0 ? copiesByArea(panes, Math.ceil) : [];
  // One pane that is larger than every sheet must not keep the others from being counted and bought.
  const fitting = copies.filter((copy) => sheetSizes.some((size) => fitsOnSheet(copy, size)));
  const sheets: GlassSheetLayout[] = [];
  let piecesPlaced = 0;
  while (piecesPlaced < fitting.length) {
    const filled = sheetSizes.map((size) => fillSheet(size, fitting, piecesPlaced));
    const most = Math.max(...filled.map(({ pieces }) => pieces.length));
    const best = filled.find(({ pieces }) => pieces.length === most);
    if (!best) break;
    sheets.push(layoutOf(best, sheets.length));
    piecesPlaced += most;
  }
  const totalUsedArea = sheets.reduce((sum, { usedArea }) => sum + usedArea, 0);
  const totalSheetArea = sheets.reduce((sum, { totalArea }) => sum + totalArea, 0);
  const totalWasteArea = totalSheetArea - totalUsedArea;
  return {
    sheets,
    totalSheets: sheets.length,
    totalUsedArea,
    totalWasteArea,
    totalSheetArea,
    overallEfficiency: percentUsed(totalUsedArea, totalSheetArea),
    costoDesperdicio: roundTo((totalWasteArea / 10000) * wastePriceM2, 2),
    piecesPlaced,
    piecesTotal: copies.length,
  };
}

/** What one sheet or offcut of the stock takes. */
export function placeGlassPiecesOnSingleSheet(
  panes: readonly GlassSheetPane[],
  sheet: GlassSheetSize,
): SingleGlassSheetResult {
  const copies = copiesByArea(panes, Math.floor);
  const filled = fillSheet(sheet, copies, 0);
  return {
    result: layoutOf(filled, 0),
    unplacedPieceIds: copies.slice(filled.pieces.length).map(({ id }) => id),
  };
}

/** Upright or turned. */
export function fitsOnSheet(pane: GlassSheetSize, sheet: GlassSheetSize): boolean {
  const fits = (base: number, altura: number) => hasRoom(sheet.base, base) && hasRoom(sheet.altura, altura);
  return fits(pane.base, pane.altura) || fits(pane.altura, pane.base);
}

interface PaneCopy extends GlassSheetSize {
  id: string;
}

/** Every pane for itself, the largest first. */
function copiesByArea(panes: readonly GlassSheetPane[], wholeNumber: (quantity: number) => number): PaneCopy[] {
  return panes
    .flatMap(({ id, base, altura, cantidad }) =>
      Array.from({ length: Math.max(0, wholeNumber(cantidad)) }, (_, index) => ({
        id: `${id}_${index}`,
        base,
        altura,
      })),
    )
    .sort((one, other) => area(other) - area(one));
}

/** A row of panes across the sheet, as high as the first of them. */
interface Shelf {
  y: number;
  height: number;
  usedWidth: number;
  remainingWidth: number;
}

interface FilledSheet {
  sheet: GlassSheetSize;
  pieces: GlassSheetPlacement[];
  shelves: Shelf[];
}

/** The plan mustn't depend on which side was typed first, so the panes lie turned where the sheet takes more of them so. */
function fillSheet(sheet: GlassSheetSize, copies: readonly PaneCopy[], first: number): FilledSheet {
  const upright = fillRows(sheet, copies, first, 'upright');
  const turned = fillRows(sheet, copies, first, 'turned');
  return turned.pieces.length > upright.pieces.length ? turned : upright;
}

/** How panes lie wherever both ways fit. */
type Preference = 'upright' | 'turned';

/** Cutters work down the list: the first pane that finds no place ends the sheet, though a later one might fit. */
function fillRows(
  sheet: GlassSheetSize,
  copies: readonly PaneCopy[],
  first: number,
  preference: Preference,
): FilledSheet {
  const pieces: GlassSheetPlacement[] = [];
  const shelves: Shelf[] = [];
  for (let copy = copies[first]; copy; copy = copies[first + pieces.length]) {
    const placement = place(waysToLie(copy, sheet, preference), shelves, sheet);
    if (!placement) break;
    pieces.push(placement);
  }
  return { sheet, pieces, shelves };
}

type LyingPane = Omit<GlassSheetPlacement, 'x' | 'y'>;

function waysToLie({ id, base, altura }: PaneCopy, sheet: GlassSheetSize, preference: Preference): LyingPane[] {
  const upright = { pieceId: id, base, altura, rotated: false };
  const turned = { pieceId: id, base: altura, altura: base, rotated: true };
  return (preference === 'upright' ? [upright, turned] : [turned, upright]).filter(
    (way) => hasRoom(sheet.base, way.base) && hasRoom(sheet.altura, way.altura),
  );
}

/** On a shelf that is open already, else on a new one below; the first way rather than the second. */
function place(ways: LyingPane[], shelves: Shelf[], sheet: GlassSheetSize): GlassSheetPlacement | null {
  for (const way of ways) {
    const shelf = shelves.find(
      ({ remainingWidth, height }) => hasRoom(remainingWidth, way.base) && hasRoom(height, way.altura),
    );
    if (shelf) return putOn(shelf, way);
  }
  const y = endOf(shelves);
  const way = ways.find(({ altura: height }) => hasRoom(sheet.altura, y + height));
  if (!way) return null;
  const shelf = { y, height: way.altura, usedWidth: 0, remainingWidth: sheet.base };
  shelves.push(shelf);
  return putOn(shelf, way);
}

function putOn(shelf: Shelf, way: LyingPane): GlassSheetPlacement {
  const placement = { ...way, x: shelf.usedWidth, y: shelf.y };
  shelf.usedWidth = exact(shelf.usedWidth + way.base);
  shelf.remainingWidth = exact(shelf.remainingWidth - way.base);
  return placement;
}

function endOf(shelves: readonly Shelf[]): number {
  const last = shelves.at(-1);
  return last ? exact(last.y + last.height) : 0;
}

/** Without what binary fractions leave behind, or the fifth pane of 48.8 wouldn't fit on a sheet of 244. */
const exact = (centimetres: number) => roundTo(centimetres, 6);

/** Lengths that were typed in inches have such a remainder too, the sheet's as well as the pane's. */
const hasRoom = (room: number, needed: number) => exact(needed) <= exact(room);

function layoutOf({ sheet, pieces, shelves }: FilledSheet, sheetIndex: number): GlassSheetLayout {
  const usedArea = pieces.reduce((sum, piece) => sum + area(piece), 0);
  const totalArea = area(sheet);
  return {
    sheetIndex,
    sheet,
    pieces,
    sobrantes: remnantsOf(sheet, shelves),
    usedArea,
    totalArea,
    wasteArea: totalArea - usedArea,
    efficiency: percentUsed(usedArea, totalArea),
  };
}

/** What is narrower breaks off with the cut. */
const NARROWEST_REMNANT_CM = 0.1;

/** Beside each shelf, then below the last. What is left above a lower pane of a shelf is waste. */
function remnantsOf(sheet: GlassSheetSize, shelves: readonly Shelf[]): GlassSheetRemnant[] {
  const end = endOf(shelves);
  const rest = exact(sheet.altura - end);
  return [
    ...shelves
      .filter(({ remainingWidth }) => remainingWidth > NARROWEST_REMNANT_CM)
      .map(({ remainingWidth, height, usedWidth, y }) => remnant(remainingWidth, height, usedWidth, y)),
    ...(rest > NARROWEST_REMNANT_CM ? [remnant(sheet.base, rest, 0, end)] : []),
  ].filter(({ base, altura }) => base > 0 && altura > 0);
}

function remnant(width: number, height: number, x: number, y: number): GlassSheetRemnant {
  const size = { base: roundTo(width, 1), altura: roundTo(height, 1) };
  return { ...size, x, y, area: roundTo(area(size), 1) };
}

const area = ({ base, altura }: GlassSheetSize) => base * altura;

const percentUsed = (usedArea: number, totalArea: number) =>
  totalArea > 0 ? roundTo((usedArea / totalArea) * 100, 1) : 0;
