import { isOuterSize } from '@/lib/engine/fill/piece-areas';
import { getGlassSectionAreas } from '@/lib/engine/fill/section-areas';
import { inventorySourceKey } from '../source-key';
import type { GlassRequirement, InventorySource, RequirementRectangle } from '../types';
import { glassSupply, type OtherPanes } from './glass-supply';
import { materialOfSource, type Catalog } from './material-of-source';
import type { PieceToMake } from './pieces-to-make';
import { requirementId } from './requirement-id';
import { safeCount } from './safe-count';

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
  for (const made of pieces.filter(hasPanes)) {
    for (const supply of glassSupply(made.piece)) {
      const rectangles = rectanglesOf(made, supply.part);
      if (supply.kind !== 'stock') {
        others.push(otherRequirement(supply, made.piece.id, rectangles, quotationId));
        continue;
      }
      const { glassType, thicknessMm, part, note } = supply;
      const source: InventorySource = { kind: 'glass', glassType, thicknessMm };
      const key = inventorySourceKey(source);
      const known = stock.get(key) ?? { source, label: `${glassType} · ${thicknessMm} mm`, rectangles: [], notes: [] };
      stock.set(key, known);
      known.rectangles.push(...rectangles);
      if (note) known.notes.push(`${made.piece.id} · ${part}: ${note}`);
    }
  }
  return [...others, ...[...stock].map(([key, glass]) => stockRequirement(key, glass, quotationId, catalog))];
}

const hasPanes = ({ piece, areas }: PieceToMake): boolean =>
  piece.panelFillType !== 'plastico' && getGlassSectionAreas(areas).length > 0;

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
