/*
 * Turns a stored list of finishes, whatever its shape, into the system finishes followed by the
 * usable ones that the workshop added. Looking up one finish and listing the active ones both pass
 * through this normalization, so they work on repaired entries and find the system ones even in an
 * empty list. A new finish gets its id from its name and is only returned: putting it into the
 * list and storing it is left to the caller.
 */
import { isRecord } from '@/lib/records/is-record';
import { plainText } from '@/lib/records/plain-text';
import { readList } from '@/lib/records/stored-values';
import type { SystemFinish } from './profiles';
import type { AluminumFinish } from './types';

const systemFinish = (id: SystemFinish, name: string, colour: string): AluminumFinish => ({
  id,
  name,
  swatchHex: colour,
  renderHex: colour,
  active: true,
  system: true,
});

/** The finishes that every price table knows. */
export const DEFAULT_ALUMINUM_FINISHES: readonly AluminumFinish[] = [
  systemFinish('blanco', 'Blanco', '#F2F2F0'),
  systemFinish('natural', 'Natural', '#BFC2C3'),
  systemFinish('duro_e', 'Duro E (Negro Mate)', '#343331'),
  systemFinish('negro_brillante', 'Negro Brillante', '#121315'),
  systemFinish('champagne', 'Champagne', '#B5AA96'),
  systemFinish('nogal', 'Nogal', '#67422F'),
  systemFinish('pino', 'Pino', '#D99C52'),
  systemFinish('cerezo', 'Cerezo', '#9A5034'),
];

/**
 * Stands in for a colour that is missing or isn't written as six hex digits.
 */
export const UNKNOWN_COLOUR = '#808080';

/** The system finishes as they are, then the ones that the workshop added. */
export function normalizeAluminumFinishes(list: unknown): AluminumFinish[] {
  const added = new Map<string, AluminumFinish>();
  for (const entry of readList(list)) {
    const finish = toAddedFinish(entry);
    // The first entry of an id wins, which lets an import put the finishes of the file before
    // those of the device. An entry under a system id is dropped.
    if (finish && !isSystemFinish(finish.id) && !added.has(finish.id)) added.set(finish.id, finish);
  }
  // Copies, so that a caller who edits a finish doesn't change the shared defaults.
  return [...DEFAULT_ALUMINUM_FINISHES.map((finish) => ({ ...finish })), ...added.values()];
}

/** A finish of the workshop's own, under an id that the existing ones leave free. */
export function createAluminumFinish(
  name: string,
  colour: string,
  existing: readonly AluminumFinish[],
): AluminumFinish {
  const hex = validHex(colour, UNKNOWN_COLOUR);
  return {
    id: freeId(`custom_${slug(name)}`, existing),
    name: name.trim(),
    swatchHex: hex,
    renderHex: hex,
    active: true,
    system: false,
  };
}

/**
 * Also finds a finish that is switched off. Undefined when no usable entry has the id.
 */
export function resolveAluminumFinish(list: unknown, id: string): AluminumFinish | undefined {
  return normalizeAluminumFinishes(list).find((finish) => finish.id === id);
}

/** The finishes offered for new pieces. */
export function activeAluminumFinishes(list: unknown): AluminumFinish[] {
  return normalizeAluminumFinishes(list).filter((finish) => finish.active);
}

/**
 * Null for an entry without a text id or without a name. A name stored as a number, such as 1910,
 * is taken as text.
 */
function toAddedFinish(entry: unknown): AluminumFinish | null {
  if (!isRecord(entry) || typeof entry.id !== 'string') return null;
  const id = entry.id.trim();
  const name = typeof entry.name === 'string' || typeof entry.name === 'number' ? String(entry.name).trim() : '';
  if (!id || !name) return null;
  const swatchHex = validHex(entry.swatchHex, UNKNOWN_COLOUR);
  // Falls back to the swatch after its repair, so one valid swatch colours both, and without any
  // valid colour both are grey.
  const renderHex = validHex(entry.renderHex, swatchHex);
  // Only a stored `false` switches a finish off; a missing field counts as active.
  return { id, name, swatchHex, renderHex, active: entry.active !== false, system: false };
}

function isSystemFinish(id: string): boolean {
  return DEFAULT_ALUMINUM_FINISHES.some((finish) => finish.id === id);
}

/** A colour as the finishes hold it, or the fallback for a text that is none. */
export function validHex(value: unknown, fallback: string): string {
  return typeof value === 'string' && /^#[0-9a-f]{6}$/i.test(value) ? value.toUpperCase() : fallback;
}

/** "Rojo Óxido" gives "rojo_oxido". */
function slug(name: string): string {
  // Accents and capitals have to go first, or "Ó" would turn into an underscore. Each run of other
  // characters gives one underscore, so there is at most one to remove at either end.
  const words = plainText(name)
    .replace(/[^a-z0-9]+/g, '_')
    .replace(/^_|_$/g, '');
  return words || 'acabado';
}

function freeId(base: string, existing: readonly AluminumFinish[]): string {
  const taken = new Set(existing.map((finish) => finish.id));
  let id = base;
  // With "custom_rojo" and "custom_rojo_2" taken, this gives "custom_rojo_3". The lowest free
  // number is used, so the number of a removed finish can come back.
  for (let next = 2; taken.has(id); next += 1) id = `${base}_${next}`;
  return id;
}
