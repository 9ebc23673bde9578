/*
 * Turns stored data of unknown shape into preference lists. Each configuration keeps its key, and
 * each of its lines yields one entry or none, so one damaged line costs only itself.
 */
import { amountOrZero } from '@/lib/records/amount';
import { isRecord } from '@/lib/records/is-record';
import { readRecord } from '@/lib/records/stored-values';
import type { HardwarePreference } from './types';

/** The hardware lists that the user last saved, by configuration of piece. */
export function normalizeHardwarePreferences(stored: unknown): Record<string, HardwarePreference[]> {
  const configurations = Object.entries(readRecord(stored));
  return Object.fromEntries(
    configurations.map(([key, lines]) => [key, Array.isArray(lines) ? lines.flatMap(toPreference) : []]),
  );
}

function toPreference(line: unknown): HardwarePreference[] {
  if (!isRecord(line) || typeof line.nombre !== 'string') return [];
  // A key of blanks becomes an empty text, whose spread below adds no property, so the field is
  // absent rather than empty.
  const claveTecnica = typeof line.claveTecnica === 'string' ? line.claveTecnica.trim() : '';
  return [
    {
      nombre: line.nombre,
      cantidad: amountOrZero(line.cantidad),
      precio: amountOrZero(line.precio),
      incluido: line.incluido !== false,
      ...(claveTecnica && { claveTecnica }),
      manualQuantity: line.manualQuantity === true,
      ...(line.asCalculated === true && { asCalculated: true }),
    },
  ];
}
