/*
 * Sums the hardware lines of all pieces into one requirement for each source key. A line is first
 * traced to an inventory source, through the custom line's bundle or else through the family of
 * the standard line. The key made from that source decides which lines are added together, and the
 * catalog then tells which material covers them. Quantities are not multiplied by units, since the
 * lists already count the whole piece line.
 */
import type { QuotePiece } from '@/lib/quote/types';
import { roundTo } from '@/lib/records/rounding';
import { canonicalHardwareSource, isManualOnlyHardwareName } from '../hardware-names';
import { inventorySourceKey } from '../source-key';
import type { HardwareRequirement, InventorySource } from '../types';
import { materialOfSource, type Catalog } from './material-of-source';
import type { PieceToMake } from './pieces-to-make';
import { requirementId } from './requirement-id';
import { standardHardwareFamily } from './standard-lines';

/** Hardware of all pieces, one requirement for each kind, named as its first line names it. */
export function buildHardwareRequirements(
  pieces: readonly PieceToMake[],
  quotationId: string,
  catalog: Catalog,
): HardwareRequirement[] {
  const gathered = new Map<string, { source: InventorySource | null; name: string; quantity: number }>();
  for (const { piece, hardware } of pieces) {
    for (const { nombre, cantidad, incluido } of hardware) {
      // A line without the flag counts; only an explicit false leaves it out.
      if (incluido === false || !Number.isFinite(cantidad) || cantidad <= 0) continue;
      const source = hardwareSource(piece, nombre);
      // The piece id keeps unresolved lines of different pieces apart, as an equal name doesn't
      // prove that they are the same item.
      const key = source ? inventorySourceKey(source) : `unresolved-hardware:${piece.id}:${nombre}`;
      const known = gathered.get(key) ?? { source, name: nombre, quantity: 0 };
      gathered.set(key, { ...known, quantity: known.quantity + cantidad });
    }
  }
  return [...gathered].map(([sourceKey, { source, name, quantity }]) => {
    const materialId = source && materialOfSource(source, catalog);
    // Seals are manual whether or not a material was found, so this is asked before the link.
    const isSeal = isManualOnlyHardwareName(name);
    return {
      id: requirementId(quotationId, sourceKey),
      quotationId,
      materialId,
      sourceKey,
      label: name,
      category: 'hardware',
      status: isSeal ? 'manual_only' : materialId === null ? 'requires_link' : 'linked',
      quantity: roundTo(quantity, 2),
      ...(isSeal && { note: 'Consumo manual confirmado para felpas y viniles.' }),
    };
  });
}

/** Null where the name alone doesn't say which item of a custom line is meant, or the line is unknown. */
function hardwareSource(piece: QuotePiece, name: string): InventorySource | null {
  const bundle = piece.customLineBundle;
  if (bundle?.ok) {
    // Two items of one name are as ambiguous as none: both give null.
    const [item, ...more] = bundle.hardware.filter((hardware) => hardware.name === name);
    if (!item || more.length > 0) return null;
    return { kind: 'custom_hardware', lineId: bundle.lineId, hardwareId: item.hardwareId };
  }
  const family = standardHardwareFamily(piece);
  return family === null ? null : canonicalHardwareSource(family, name);
}
