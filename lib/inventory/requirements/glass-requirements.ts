/*
 * Turns the pieces to make into the glass that a quotation requires. Each piece yields panes from
 * its glass areas and from the lights of its door leaves, paired with how they are supplied. Panes
 * that are bought or unsettled become a requirement at once, while those from stock are gathered
 * across all pieces by source key and matched with a material only at the end. Rectangle ids begin
 * with the piece's id, so a gathered requirement still tells which piece a pane is for.
 */
import { doorInternalFrameGlassDetails, isSwingDoorProduct } from '@/lib/engine/door-accessories';
import { isOuterSize } from '@/lib/engine/fill/piece-areas';
import { getGlassSectionAreas } from '@/lib/engine/fill/section-areas';
import { frameGlassThickness } from '@/lib/engine/glass/frame-glass';
import { inventorySourceKey } from '../source-key';
import type { GlassRequirement, InventorySource, RequirementRectangle } from '../types';
import { glassSupply, type OtherPanes, type StockPanes } from './glass-supply';
import { materialOfSource, type Catalog } from './material-of-source';
import type { PieceToMake } from './pieces-to-make';
import { requirementId } from './requirement-id';
import { safeCount } from './safe-count';

/**
 * A running tally for one glass type and thickness: the first pane sets source and label, later
 * ones only add rectangles and notes.
 */
interface StockGlass {
  source: InventorySource;
  label: string;
  rectangles: RequirementRectangle[];
  notes: string[];
}

/** Glass to buy or to settle stands piece by piece; what is cut from sheets follows, gathered by its kind. */
export function buildGlassRequirements(
  pieces: readonly PieceToMake[],
  quotationId: string,
  catalog: Catalog,
): GlassRequirement[] {
  const others: GlassRequirement[] = [];
  const stock = new Map<string, StockGlass>();
  for (const made of pieces) {
    for (const { supply, rectangles } of [...panesOfAreas(made), ...panesOfFrames(made)]) {
      if (supply.kind !== 'stock') {
        others.push(otherRequirement(supply, made.piece.id, rectangles, quotationId));
        continue;
      }
      const { glassType, thicknessMm, part, note } = supply;
      const source: InventorySource = { kind: 'glass', glassType, thicknessMm };
      const key = inventorySourceKey(source);
      const known = stock.get(key) ?? { source, label: `${glassType} · ${thicknessMm} mm`, rectangles: [], notes: [] };
      // Setting a known key again puts back the same object and keeps its place, so requirements
      // stand in the order in which their glass first came up.
      stock.set(key, known);
      known.rectangles.push(...rectangles);
      // The note is shared by several pieces, so each sentence names its own: "1 · vidrio: Enviar
      // a templar después del corte."
      if (note) known.notes.push(`${made.piece.id} · ${part}: ${note}`);
    }
  }
  return [...others, ...[...stock].map(([key, glass]) => stockRequirement(key, glass, quotationId, catalog))];
}

interface SuppliedPanes {
  supply: StockPanes | OtherPanes;
  rectangles: RequirementRectangle[];
}

function panesOfAreas(made: PieceToMake): SuppliedPanes[] {
  const { piece, areas } = made;
  if (piece.panelFillType === 'plastico' || getGlassSectionAreas(areas).length === 0) return [];
  // Every supply gets the full set of rectangles. Insulated glass assembled in the shop has two
  // faces, so one area of 100 × 50 cm is counted twice, once under each part.
  return glassSupply(piece).map((supply) => ({ supply, rectangles: rectanglesOf(made, supply.part) }));
}

/** The lights in the leaves of a door, also of one that planks fill: plain glass, whatever the door's own is. */
function panesOfFrames({ piece, units, areas }: PieceToMake): SuppliedPanes[] {
  // An earlier choice may have left them in a piece that is no door any more.
  if (!isSwingDoorProduct(piece.producto)) return [];
  const thicknessMm = frameGlassThickness(piece, areas);
  // Counts are per unit: 2 lights in a piece of 3 units make 6 panes. The part "marco" keeps these
  // ids apart from those of the piece's areas.
  return doorInternalFrameGlassDetails(piece.doorAccessories).map(({ tipo, ancho, alto, cantidad }, position) => ({
    supply: { kind: 'stock', part: 'marco', glassType: tipo, thicknessMm },
    rectangles: [{ id: `${piece.id}:marco:${position}`, widthCm: ancho, heightCm: alto, quantity: cantidad * units }],
  }));
}

/**
 * An area without a count stands for one pane, and the count is held at 1 or more before the units
 * multiply it: no count and 3 units give 3.
 */
const rectanglesOf = ({ piece, units, areas }: PieceToMake, part: string): RequirementRectangle[] =>
  getGlassSectionAreas(areas).map((area, position) => ({
    id: `${piece.id}:${part}:${position}`,
    widthCm: area.ancho,
    heightCm: area.alto,
    quantity: Math.max(1, safeCount(area.cantidad ?? 1)) * units,
    ...(isOuterSize(piece, area) && { isOuterSize: true }),
  }));

function otherRequirement(
  { kind, need, label, note }: OtherPanes,
  pieceId: string,
  rectangles: RequirementRectangle[],
  quotationId: string,
): GlassRequirement {
  // The piece's id is in the key, so equal glass for two pieces stays two requirements, unlike
  // glass from stock.
  const sourceKey = kind === 'purchase' ? `${need}:${pieceId}:${label}` : `${need}:${pieceId}`;
  return {
    id: requirementId(quotationId, sourceKey),
    quotationId,
    materialId: null,
    sourceKey,
    label,
    category: 'glass',
    status: kind === 'purchase' ? 'purchase_to_size' : 'requires_link',
    rectangles,
    note,
  };
}

function stockRequirement(
  sourceKey: string,
  { source, label, rectangles, notes }: StockGlass,
  quotationId: string,
  catalog: Catalog,
): GlassRequirement {
  // Without a material the requirement is still returned, marked as needing a link, so that the
  // need is not lost.
  const materialId = materialOfSource(source, catalog);
  return {
    id: requirementId(quotationId, sourceKey),
    quotationId,
    materialId,
    sourceKey,
    label,
    category: 'glass',
    status: materialId === null ? 'requires_link' : 'linked',
    rectangles,
    ...(notes.length > 0 && { note: notes.join(' ') }),
  };
}
