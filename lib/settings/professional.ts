import { readRecord } from '@/lib/records/stored-values';
import { PROFESSIONAL_DEFAULTS, type ProfessionalKey } from './professional-defaults';
import { PROFESSIONAL_SECTIONS } from './professional-sections';
import type { ProfessionalSettings } from './types';

const defaults = new Map<string, number>(Object.entries(PROFESSIONAL_DEFAULTS));

let active: ProfessionalSettings = { ...PROFESSIONAL_DEFAULTS };

/** The adjustment that the workshop cuts with now, in centimetres. */
export function getProfessionalValue(key: ProfessionalKey): number {
  return professionalValue(active, key);
}

/** From now on every calculation cuts with these adjustments. */
export function setActiveProfessionalSettings(settings: unknown): void {
  active = normalizeProfessionalSettings(settings);
}

export function resetActiveProfessionalSettings(): void {
  active = { ...PROFESSIONAL_DEFAULTS };
}

export function getActiveProfessionalSettings(): ProfessionalSettings {
  return { ...active };
}

/** Exactly the known adjustments: the stored ones where they are usable, else the defaults. */
export function normalizeProfessionalSettings(value: unknown): ProfessionalSettings {
  const stored = readRecord(value);
  return Object.fromEntries([...defaults].map(([key, standard]) => [key, toAdjustment(stored[key]) ?? standard]));
}

/** One adjustment of a record that may be incomplete; 0 for a key that nothing cuts by. */
export function professionalValue(settings: ProfessionalSettings | undefined, key: string): number {
  return toAdjustment(settings?.[key]) ?? defaults.get(key) ?? 0;
}

/** The record with every field of one section back at its default. */
export function restoreProfessionalSection(settings: ProfessionalSettings, sectionId: string): ProfessionalSettings {
  const restored = { ...settings };
  const section = PROFESSIONAL_SECTIONS.find(({ id }) => id === sectionId);
  for (const { key } of section?.fields ?? []) restored[key] = defaults.get(key) ?? 0;
  return restored;
}

/** An emptied field counts as 0: nothing is taken off there. */
function toAdjustment(value: unknown): number | undefined {
  const convertible = value === null || ['number', 'string', 'boolean'].includes(typeof value);
  const centimetres = convertible ? Number(value) : Number.NaN;
  return Number.isFinite(centimetres) && centimetres >= 0 ? centimetres : undefined;
}
