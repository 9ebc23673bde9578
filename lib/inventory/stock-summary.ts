/*
 * Turns lots into figures for display: counts over the whole stock, and one Spanish line for a
 * single material. Both read the state without changing it and leave the counting of pieces to
 * `countPieces`.
 */
import { activeLotsForMaterial, countPieces, type Stock } from './lots';
import type { InventoryItem, InventoryLotKind, InventoryState, InventorySummary } from './types';

/** The stock at a glance. How many custom profiles still lack a material is the caller's to know. */
export function inventorySummary({ items, lots }: InventoryState, pendingLinks = 0): InventorySummary {
  // A glass remnant counts under both `remnants` and `glassPieces`, so the figures overlap and
  // can't be added up.
  const count = (...kinds: InventoryLotKind[]) => countPieces(lots.filter(({ kind }) => kinds.includes(kind)));
  return {
    catalogItems: items.filter(({ active }) => active).length,
    stockedItems: new Set(lots.filter(({ quantity }) => quantity > 0).map(({ materialId }) => materialId)).size,
    fullBars: count('full_bar'),
    remnants: count('remnant', 'glass_remnant'),
    glassPieces: count('sheet', 'glass_remnant'),
    units: count('units'),
    pendingLinks,
  };
}

/** What the workshop has of a material: "2 barras/retazos · 12.20 m". */
export function describeInventoryStock(
  state: Stock,
  { id, trackingMode }: Pick<InventoryItem, 'id' | 'trackingMode'>,
): string {
  const lots = activeLotsForMaterial(state, id);
  const count = countPieces(lots);
  // Weighs each lot's measure by its quantity: three bars of 600 cm give 6 × 3, "18.00". A missing
  // measure counts as 0.
  const total = (measure: (lot: (typeof lots)[number]) => number) =>
    lots.reduce((sum, lot) => sum + measure(lot) * lot.quantity, 0).toFixed(2);
  if (trackingMode === 'units') return `${count} ${count === 1 ? 'pieza' : 'piezas'}`;
  if (trackingMode === 'rectangular_lots') {
    // Square centimetres to square metres: a sheet of 180 × 260 is 46800 / 10000 = 4.68.
    const area = total(({ widthCm = 0, heightCm = 0 }) => (widthCm * heightCm) / 10000);
    return `${count} ${count === 1 ? 'hoja/tramo' : 'hojas/tramos'} · ${area} m²`;
  }
  const metres = total(({ lengthCm = 0 }) => lengthCm / 100);
  return `${count} ${count === 1 ? 'barra/retazo' : 'barras/retazos'} · ${metres} m`;
}
