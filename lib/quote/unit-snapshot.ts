import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { Quotation } from './quotation';
import type { SavedPieceData, StoredCalculationSnapshot, UnitCalculationSnapshot } from './types';

const UNIT_SNAPSHOT_VERSION = 2;

/**
 * Stamps the calculation of ONE unit, so that nobody takes it for that of the whole line. What it was sold for stands
 * beside it in the quotation.
 */
export function createUnitCalculationSnapshot(unit: SavedPieceData): UnitCalculationSnapshot {
  const { savedPrice: _, isNewCopy: __, soldAs: ___, ...calculation } = unit;
  return { ...structuredClone(calculation), unitSnapshotVersion: UNIT_SNAPSHOT_VERSION };
}

const MONEY = [
  'costoAluminio',
  'costoVidrio',
  'costoHerrajes',
  'costoColorExtra',
  'costoMosquitero',
  'costoTotal',
  'precioRecomendado',
  'precioMinimo',
  'precioConIva',
] as const satisfies (keyof SavedPieceData)[];

const OPTIONAL_MONEY = [
  'costoPanelRelleno',
  'panelFillUsedCost',
  'panelFillBarsCost',
  'costoAccesoriosPuerta',
] as const satisfies (keyof SavedPieceData)[];

/** What one unit costs and sells for. */
export const UNIT_MONEY_FIELDS = [...MONEY, ...OPTIONAL_MONEY] as const;

export type UnitMoneyField = (typeof UNIT_MONEY_FIELDS)[number];

/** A stored calculation for one unit; older ones hold the quantities and amounts of the whole line. */
export function normalizeCalculationSnapshot(stored: StoredCalculationSnapshot): UnitCalculationSnapshot {
  const snapshot = createUnitCalculationSnapshot(stored);
  if (stored.unitSnapshotVersion === UNIT_SNAPSHOT_VERSION) return snapshot;

  const units = clampEqualPieces(snapshot.pieza.cantidad);
  const ofOneUnit = (value: number | undefined) => (Number.isFinite(value) ? Number(value) / units : 0);
  for (const line of [...snapshot.cortes, ...snapshot.herrajes]) line.cantidad = ofOneUnit(line.cantidad);
  // An area that doesn't say how often it comes is there once in every unit.
  for (const area of snapshot.panelFillAreas ?? []) area.cantidad = (area.cantidad ?? units) / units;
  for (const field of MONEY) snapshot[field] = ofOneUnit(snapshot[field]);
  for (const field of OPTIONAL_MONEY) if (field in snapshot) snapshot[field] = ofOneUnit(snapshot[field]);
  return snapshot;
}

/** Whether a saved quotation holds a whole calculation for each of its pieces. */
export const hasUnitCalculations = ({ calculationSnapshot: calculations, piezas }: Quotation): boolean =>
  calculations?.length === (piezas ?? []).length &&
  calculations.every(({ pieza, cortes, herrajes }) => pieza && cortes && herrajes);

/** Those calculations, or null. */
export const storedUnitPieces = (quotation: Quotation): UnitCalculationSnapshot[] | null =>
  hasUnitCalculations(quotation) ? (quotation.calculationSnapshot ?? []).map(normalizeCalculationSnapshot) : null;
